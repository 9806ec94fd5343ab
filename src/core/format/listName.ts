import {
  CROSS_SELL_WIDGETS,
  RECENTLY_VIEWED_ITEMS,
  RECOMMENDATION_WIDGET_CUSTOMER_ALSO_BOUGHTED,
  RECOMMENDATION_WIDGET_OFTEN_BROUGHT_TOGETHER,
  RECOMMENDATION_WIDGET_SIMILAR_PRODUCTS,
  RECOMMENDATION_WIDGET_SIMILAR_PRODUCTS_FROM_SELLER,
} from '#/core/constants/componentKeys';

interface ListName {
  categoryListName: string;
  categoryListId: string;
}

const named = (categoryListName: string, categoryListId: string): ListName => ({
  categoryListName,
  categoryListId,
});

const widgets: Record<string, ListName> = {
  [RECOMMENDATION_WIDGET_SIMILAR_PRODUCTS]: named('Related Products', 'related_products'),
  [RECOMMENDATION_WIDGET_OFTEN_BROUGHT_TOGETHER]: named(
    'Often Brought Together',
    'often_brought_together',
  ),
  [RECENTLY_VIEWED_ITEMS]: named('Recently Viewed', 'recently_viewed'),
  [RECOMMENDATION_WIDGET_CUSTOMER_ALSO_BOUGHTED]: named(
    'Customer Also Bought',
    'customer_also_bought',
  ),
  [RECOMMENDATION_WIDGET_SIMILAR_PRODUCTS_FROM_SELLER]: named(
    'Related Products From Seller',
    'related_product_from_seller',
  ),
  [`${CROSS_SELL_WIDGETS} plp`]: named('PLP', 'PLP'),
  [`${CROSS_SELL_WIDGETS} pdp`]: named('PDP', 'PDP'),
};

/** Under which name analytics knows the list that showed a product. */
export function getPlpIdAndName({
  plpMetaData,
  variant = '',
  rowData,
  type = '',
}: {
  plpMetaData?: { categoryId?: string | number | null; en_title?: string | null } | null;
  variant?: string;
  rowData?: { rowName?: string | null } | null;
  type?: string;
}): ListName {
  const row = rowData?.rowName;
  return (
    widgets[variant] ??
    widgets[`${variant} ${type}`] ??
    named(
      withoutSlashes(plpMetaData?.en_title || row),
      withoutSlashes(plpMetaData?.categoryId || row),
    )
  );
}

const withoutSlashes = (name?: string | number | null) => String(name ?? '').replaceAll('/', '_');
