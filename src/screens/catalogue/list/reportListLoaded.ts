import { Analytics_Events, reportScreen } from '#/core/analytics';
import {
  EVENT_NAME_LOG_SEARCH_RESULTS,
  EVENT_NAME_SCREEN_VIEW_COMPLETE,
} from '#/core/constants/events';
import { SCREEN_NAME_PLP } from '#/core/constants/screens';
import type { PlpMetaData, ProductList } from '#/core/records/listing';

interface Asked {
  plpCategoryId?: string;
  query?: string;
}

/** Tells analytics of the first answer that a list gets. */
export function reportListLoaded(list: ProductList | null, { plpCategoryId, query }: Asked) {
  reportScreen(EVENT_NAME_SCREEN_VIEW_COMPLETE, SCREEN_NAME_PLP, {
    plpCategoryId,
    query,
    number_of_products: list?.totalPages,
    api_server_time: (list?.meta as PlpMetaData | undefined)?.rt,
  });
  if (!query) return;

  const found = list?.blocks?.flatMap(({ columns }) => columns ?? []) ?? [];
  Analytics_Events({
    eventName: EVENT_NAME_LOG_SEARCH_RESULTS,
    params: {
      search_term: query,
      term: query,
      results: list?.totalProducts ?? 0,
      items: found.slice(0, 5).map(({ product }) => ({
        price: Number(product?.selectedPrice?.specialPrice ?? 0),
        item_name: product?.fields?.name,
        item_id: product?.sku || 0,
      })),
    },
  });
}
