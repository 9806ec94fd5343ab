import { PDP_MORE_OPTIONS, PDP_MORE_OPTIONS_2 } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import type { ProductDetail } from '#/core/records/catalogue';
import { useConfig } from '#/core/settings';

import { useProductPage } from '../page';
import { ProductColorsList } from './ProductColorsList';
import { ProductMattressSizeList } from './ProductMattressSizeList';

const sizes = ['mattress_size', 'carpet_size', 'pattern_size', 'tile_size'];

/** A product may vary in two ways; each has its list of variants and its own section. */
const sections = {
  [PDP_MORE_OPTIONS]: {
    variantsOf: ({ relatedProducts }: ProductDetail) => relatedProducts,
    switches: {
      colorAttributes: ['color'],
      sizeAttributes: [...sizes, 'size'],
      thicknessAttributes: ['grass_carpet_thickness'],
    },
  },
  [PDP_MORE_OPTIONS_2]: {
    variantsOf: ({ relatedProducts2 }: ProductDetail) => relatedProducts2,
    switches: {
      colorAttributes: ['color'],
      sizeAttributes: sizes,
      thicknessAttributes: [] as string[],
    },
  },
};

/** The other colours, sizes or thicknesses of the product. Each is a product of its own. */
export function VariantSelect({ name }: { name: keyof typeof sections }) {
  const { product } = useProductPage();
  const { variantsOf, switches } = sections[name];
  const { colorAttributes, sizeAttributes, thicknessAttributes } = useConfig(
    SCREEN_NAME_PDP,
    name,
    switches,
  );
  const variants = variantsOf(product) ?? [];
  const attribute = variants[0]?.related_base_id ?? '';
  if (colorAttributes.includes(attribute)) return <ProductColorsList variants={variants} />;
  if ([...sizeAttributes, ...thicknessAttributes].includes(attribute)) {
    return <ProductMattressSizeList variants={variants} />;
  }
  return null;
}
