import type { ProductDetail, RelatedProduct } from '#/core/records/catalogue';
import { useItemState } from '#/platform/list';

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
  const [entries, setEntries] = useItemState(
    `collection of ${product._id}`,
    createEntries(product),
  );

  const updateEntry = (id: string, update: (entry: CollectionEntry) => CollectionEntry) =>
    setEntries((previous) => previous.map((entry) => (entry.id === id ? update(entry) : entry)));

  async function selectVariant({ id }: CollectionEntry, variant: RelatedProduct) {
    updateEntry(id, (entry) => ({ ...entry, pendingVariant: variant }));
    const { data } = await fetchProduct({ id: variant._id ?? undefined });
    updateEntry(id, (entry) => {
      // Another variant was selected meanwhile.
      if (entry.pendingVariant !== variant) return entry;
      const { pendingVariant: _pending, ...settled } = entry;
      if (!data) return settled;
      const qty = entry.id === product._id ? getInitialCount(data) : limitCount(entry.qty, data);
      return { ...settled, product: data, qty };
    });
  }

  return {
    entries,
    selectVariant,
    setQuantity: ({ id }: CollectionEntry, qty: number) =>
      updateEntry(id, (entry) => ({ ...entry, qty })),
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
