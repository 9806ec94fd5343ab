import type { ContentPage } from '#/core/records/content';

import type { RequestContext } from '../../http/requestContext';
import type { Country } from '../../shop/types';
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
  const country = countryPages[id.split(' ')[0] ?? ''];
  const context = { ...requestContext, country: country ?? parsedId.country };
  const builder = createPageBuilder(context, toProduct);

  if (country && id.endsWith(' Home Page')) {
    return { pageName: id, selectRows: homePage(builder, context), selectTabs: [] };
  }
  if (country && id.endsWith(' Category Page')) {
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

const countryPages: Record<string, Country> = { UAE: 'ae', BH: 'bh', QA: 'qa', OM: 'om' };
