/*
 * Chooses what to build from the page ID. An ID found in countryList gives that country’s home
 * page or category tabs; other IDs are split into a page name and a country and looked up among
 * the landing pages. An unknown name gives undefined.
 */
import { countryList } from '#/core/constants/countries';
import type { ContentPage } from '#/core/records/content';

import type { RequestContext } from '../../http/requestContext';
import { categoryTabs } from './categories';
import { parsePageId } from './pageIds';
import { homePage } from './home';
import { createPageBuilder } from './pageBuilder';
import type { ToProduct } from './pageBuilder';
import { landingPages } from './landing';

/** Builds the CMS page with the given ID in the requested language. */
export function buildPage(
  id: string,
  requestContext: RequestContext,
  toProduct: ToProduct,
): (ContentPage & { pageTitle?: string }) | undefined {
  const parsedId = parsePageId(id);
  const store = countryList.find(({ pageId, categoryPageID }) =>
    [pageId, categoryPageID].includes(id),
  );
  // The country in the ID replaces the one in the request, so the builder lists products and makes
  // links for the country the page belongs to.
  const context = { ...requestContext, country: store?.isoCode ?? parsedId.country };
  const builder = createPageBuilder(context, toProduct);

  if (id === store?.pageId) {
    return { pageName: id, selectRows: homePage(builder, context), selectTabs: [] };
  }
  if (id === store?.categoryPageID) {
    return { pageName: id, selectRows: [], selectTabs: categoryTabs(builder) };
  }
  const landing = landingPages[parsedId.page];
  return (
    landing && {
      pageName: landing.title.en,
      pageTitle: landing.title[context.language],
      selectRows: landing.rows(builder),
      selectTabs: [],
    }
  );
}
