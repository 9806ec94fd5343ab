/*
 * Sends the analytics of a list's first load: a screen event in every case, and a search event as
 * well if the list came from a query. A failed load passes undefined as the list, which leaves the
 * screen figures undefined and the search with 0 results.
 */
import { Analytics_Events, reportScreen } from '#/core/analytics';
import {
  EVENT_NAME_LOG_SEARCH_RESULTS,
  EVENT_NAME_SCREEN_VIEW_COMPLETE,
} from '#/core/constants/events';
import { SCREEN_NAME_PLP } from '#/core/constants/screens';
import type { PlpMetaData, ProductList } from '#/core/records/listing';

interface ListSource {
  plpCategoryId?: string;
  query?: string;
}

/** Reports the first page of a list, or that it failed to load. */
export function reportListLoaded(
  list: ProductList | undefined,
  { plpCategoryId, query }: ListSource,
) {
  reportScreen(EVENT_NAME_SCREEN_VIEW_COMPLETE, SCREEN_NAME_PLP, {
    plpCategoryId,
    query,
    number_of_products: list?.totalPages,
    api_server_time: (list?.meta as PlpMetaData | undefined)?.rt,
  });
  if (!query) return;

  // Columns of all blocks are joined before the cut, so the five reported items may span several
  // blocks.
  const columns = list?.blocks?.flatMap(({ columns }) => columns ?? []) ?? [];
  Analytics_Events({
    eventName: EVENT_NAME_LOG_SEARCH_RESULTS,
    params: {
      search_term: query,
      term: query,
      results: list?.totalProducts ?? 0,
      items: columns.slice(0, 5).map(({ product }) => ({
        price: Number(product?.selectedPrice?.specialPrice ?? 0),
        item_name: product?.fields?.name,
        item_id: product?.sku || 0,
      })),
    },
  });
}
