import type { RelatedProduct } from '#/core/records/catalogue';

import { isCustomized } from '../madeToMeasure/mattress/customizedVariant';
import type { CollectionEntry } from './useCollection';
import { VelmoraDropDown } from './VelmoraDropDown';

interface VariantListsProps {
  entry: CollectionEntry;
  onSelect: (variant: RelatedProduct) => void;
}

export function VariantLists({ entry, onSelect }: VariantListsProps) {
  const { product } = entry;
  return [product.relatedProducts, product.relatedProducts2].map((list, index) => {
    // Custom sizes can only be ordered on their own page.
    const variants = (list ?? []).filter((variant) => !isCustomized(variant));
    if (variants.length === 0) return null;
    const selected =
      variants.find((variant) => variant === entry.pendingVariant) ??
      variants.find(({ _id }) => _id === product._id);
    return <VelmoraDropDown key={index} data={variants} value={selected} setValue={onSelect} />;
  });
}
