import { useState } from 'react';

import type { ProductDetail, RelatedProduct } from '#/core/records/catalogue';

import { fetchProduct } from '../load/useProduct';
import { useProductPage } from '../page';

/** An item of the collection. Its variant can be changed. */
export interface CollectionEntry {
  /** The ID of its initial variant. */
  id: string;
  product: CollectionProduct;
  qty: number;
  /** The selected variant while it’s loading. */
  pendingVariant?: RelatedProduct;
}

type CollectionProduct = ProductDetail | FamilyMember;
type FamilyMember = NonNullable<ProductDetail['buyFamily']>[number];

/** The page’s product and its collection, with the selected quantities and variants. */
export function useCollection() {
  const { product } = useProductPage();
  const [choices, setChoices] = useState<Record<string, Partial<CollectionEntry>>>({});

  const change = (
    id: string,
    getChanges: (choice: Partial<CollectionEntry>) => Partial<CollectionEntry>,
  ) =>
    setChoices(({ [id]: choice = {}, ...others }) => ({
      ...others,
      [id]: { ...choice, ...getChanges(choice) },
    }));

  async function selectVariant({ id }: CollectionEntry, variant: RelatedProduct) {
    change(id, () => ({ pendingVariant: variant }));
    const { data } = await fetchProduct({ id: variant._id ?? undefined });
    change(id, ({ pendingVariant, qty = 0 }) => {
      // Another variant was selected meanwhile.
      if (pendingVariant !== variant) return {};
      if (!data) return { pendingVariant: undefined };
      const newQty = id === product._id ? getInitialCount(data) : limitCount(qty, data);
      return { pendingVariant: undefined, product: data, qty: newQty };
    });
  }

  return {
    entries: createEntries(product).map((entry) => ({ ...entry, ...choices[entry.id] })),
    selectVariant,
    setQuantity: ({ id }: CollectionEntry, qty: number) => change(id, () => ({ qty })),
  };
}

const createEntries = (product: ProductDetail): CollectionEntry[] => [
  { id: product._id ?? '', product, qty: (product.inventoryStock?.qty ?? 0) > 0 ? 1 : 0 },
  ...(product.buyFamily ?? []).map((member) => ({ id: member._id ?? '', product: member, qty: 0 })),
];

const getInitialCount = ({ inventoryStock }: ProductDetail) => (inventoryStock?.inStock ? 1 : 0);

/** Keeps the quantity for another variant only if more than that is in stock. */
const limitCount = (qty: number, { inventoryStock }: ProductDetail) =>
  (inventoryStock?.qty ?? 0) > qty ? qty : 0;
