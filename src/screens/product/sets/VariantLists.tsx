import type { RelatedProduct } from '#/core/records/catalogue';

import { isCustomized } from '../madeToMeasure/mattress/customizedVariant';
import type { CollectionEntry } from './useCollection';
import { VelmoraDropDown } from './VelmoraDropDown';

interface VariantListsProps {
  entry: CollectionEntry;
  onSelect: (variant: RelatedProduct) => void;
}

/** The colours and sizes that the product of a card comes in. */
export function VariantLists({ entry, onSelect }: VariantListsProps) {
  const { product } = entry;
  return [product.relatedProducts, product.relatedProducts2].map((list, index) => {
    // What is made to the shopper's measures is bought on its own page.
    const variants = (list ?? []).filter((variant) => !isCustomized(variant));
    if (variants.length === 0) return null;
    const own =
      variants.find((variant) => variant === entry.pendingVariant) ??
      variants.find(({ _id }) => _id === product._id);
    return <VelmoraDropDown key={index} data={variants} value={own} setValue={onSelect} />;
  });
}
