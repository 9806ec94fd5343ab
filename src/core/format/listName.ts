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

const toListName = (categoryListName: string, categoryListId: string): ListName => ({
  categoryListName,
  categoryListId,
});

const widgets: Record<string, ListName> = {
  [RECOMMENDATION_WIDGET_SIMILAR_PRODUCTS]: toListName('Related Products', 'related_products'),
  [RECOMMENDATION_WIDGET_OFTEN_BROUGHT_TOGETHER]: toListName(
    'Often Brought Together',
    'often_brought_together',
  ),
  [RECENTLY_VIEWED_ITEMS]: toListName('Recently Viewed', 'recently_viewed'),
  [RECOMMENDATION_WIDGET_CUSTOMER_ALSO_BOUGHTED]: toListName(
    'Customer Also Bought',
    'customer_also_bought',
  ),
  [RECOMMENDATION_WIDGET_SIMILAR_PRODUCTS_FROM_SELLER]: toListName(
    'Related Products From Seller',
    'related_product_from_seller',
  ),
  [`${CROSS_SELL_WIDGETS} plp`]: toListName('PLP', 'PLP'),
  [`${CROSS_SELL_WIDGETS} pdp`]: toListName('PDP', 'PDP'),
};

/** The analytics name and id of a product list: of its widget, else its category, else its row. */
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
    toListName(
      withoutSlashes(plpMetaData?.en_title || row),
      withoutSlashes(plpMetaData?.categoryId || row),
    )
  );
}

const withoutSlashes = (name?: string | number | null) => String(name ?? '').replaceAll('/', '_');
