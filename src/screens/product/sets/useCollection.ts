import { useState } from 'react';

import type { ProductDetail, RelatedProduct } from '#/core/records/catalogue';

import { fetchProduct } from '../load/useProduct';
import { useProductPage } from '../page';

/** One place of the collection, which may show another colour or size than it began with. */
export interface CollectionEntry {
  /** Of the product that it began with. */
  id: string;
  product: CollectionProduct;
  qty: number;
  /** The variant that the shopper has chosen and that is on its way. */
  pendingVariant?: RelatedProduct;
}

type CollectionProduct = ProductDetail | FamilyMember;
type FamilyMember = NonNullable<ProductDetail['buyFamily']>[number];

/** The product of the page and its family, with what the shopper wants of them. */
export function useCollection() {
  const { product } = useProductPage();
  const [entries, setEntries] = useState(() => entriesOf(product));

  const change = (id: string, changeEntry: (entry: CollectionEntry) => CollectionEntry) =>
    setEntries((former) => former.map((entry) => (entry.id === id ? changeEntry(entry) : entry)));

  async function chooseVariant({ id }: CollectionEntry, variant: RelatedProduct) {
    change(id, (entry) => ({ ...entry, pendingVariant: variant }));
    const { data } = await fetchProduct({ id: variant._id ?? undefined });
    change(id, (entry) => {
      // The shopper has gone on to another one.
      if (entry.pendingVariant !== variant) return entry;
      const { pendingVariant: _awaited, ...settled } = entry;
      if (!data) return settled;
      const qty = entry.id === product._id ? countAtFirst(data) : countOf(entry.qty, data);
      return { ...settled, product: data, qty };
    });
  }

  return {
    entries,
    chooseVariant,
    setQuantity: ({ id }: CollectionEntry, qty: number) =>
      change(id, (entry) => ({ ...entry, qty })),
  };
}

const entriesOf = (product: ProductDetail): CollectionEntry[] => [
  { id: product._id ?? '', product, qty: (product.inventoryStock?.qty ?? 0) > 0 ? 1 : 0 },
  ...(product.buyFamily ?? []).map((member) => ({ id: member._id ?? '', product: member, qty: 0 })),
];

const countAtFirst = ({ inventoryStock }: ProductDetail) => (inventoryStock?.inStock ? 1 : 0);

/** Another variant keeps the quantity only where more than that is in stock. */
const countOf = (qty: number, { inventoryStock }: ProductDetail) =>
  (inventoryStock?.qty ?? 0) > qty ? qty : 0;
