import type { ContentPage } from '#/core/records/content';

import type { RequestContext } from '../../http/requestContext';
import type { Country } from '../../shop/types';
import { categoryTabs } from './categories';
import { parsePageId } from './pageIds';
import { homePage } from './home';
import { createPageBuilder } from './pageBuilder';
import type { ToProduct } from './pageBuilder';
import { landingPages } from './landing';

/** The page of an id, as an editor has written it for that language. */
export function buildPage(
  id: string,
  caller: RequestContext,
  toProduct: ToProduct,
): (ContentPage & { pageTitle?: string }) | undefined {
  const edition = parsePageId(id);
  const country = countryPages[id.split(' ')[0] ?? ''];
  const call = { ...caller, country: country ?? edition.country };
  const kit = createPageBuilder(call, toProduct);

  if (country && id.endsWith(' Home Page')) {
    return { pageName: id, selectRows: homePage(kit, call), selectTabs: [] };
  }
  if (country && id.endsWith(' Category Page')) {
    return { pageName: id, selectRows: [], selectTabs: categoryTabs(kit) };
  }
  const landing = landingPages[edition.page];
  return (
    landing && {
      pageName: landing.title.en,
      pageTitle: landing.title[call.language],
      selectRows: landing.rows(kit),
      selectTabs: [],
    }
  );
}

const countryPages: Record<string, Country> = { UAE: 'ae', BH: 'bh', QA: 'qa', OM: 'om' };
