import type { GroupedProduct } from '#/core/records/catalogue';

/** What the shopper has chosen of a set; its bar tells it, and adds it to the cart. */
export function chosenOfGroup(children: readonly GroupedProduct[]) {
  const chosen = children.filter(
    ({ qty, inventoryStock }) => (qty ?? 0) > 0 && (inventoryStock?.qty ?? 0) > 0,
  );
  const sum = (priceOf: (child: GroupedProduct) => number | null | undefined) =>
    chosen.reduce((total, child) => total + (priceOf(child) ?? 0) * (child.qty ?? 0), 0);
  const now = ({ selectedPrice }: GroupedProduct) => selectedPrice?.specialPrice;

  return {
    chosen,
    nowPrice: sum(now),
    wasPrice: sum((child) => child.defaultPrice?.specialPrice ?? now(child)),
    /** "3 + 1 + 1" for a sofa and two armchairs. */
    seats: chosen
      .flatMap(({ qty, seaterLabel }) => (seaterLabel ? Array(qty ?? 0).fill(seaterLabel) : []))
      .join(' + '),
  };
}
