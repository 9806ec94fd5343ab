import type { ProductDetail } from '#/core/records/catalogue';

export type PricedProduct = Pick<
  ProductDetail,
  'selectedPrice' | 'defaultPrice' | 'groupedProducts'
>;

/** What a product costs now and cost before; a group costs what its members cost together. */
export function priceOf({ selectedPrice, defaultPrice, groupedProducts }: PricedProduct) {
  if (!groupedProducts?.length) {
    return {
      now: selectedPrice?.specialPrice ?? 0,
      was: defaultPrice?.specialPrice ?? 0,
      currency: defaultPrice?.currency,
    };
  }
  const sumOf = (price: 'selectedPrice' | 'defaultPrice') =>
    groupedProducts.reduce(
      (sum, member) => sum + (member[price]?.specialPrice ?? NaN) * (member.qty ?? NaN),
      0,
    );
  return {
    now: sumOf('selectedPrice'),
    was: sumOf('defaultPrice'),
    currency: groupedProducts[0]?.defaultPrice?.currency,
  };
}
