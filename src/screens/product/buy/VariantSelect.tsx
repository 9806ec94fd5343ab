import { PDP_MORE_OPTIONS, PDP_MORE_OPTIONS_2 } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import type { ProductDetail } from '#/core/records/catalogue';
import { useConfig } from '#/core/settings';

import { useProductPage } from '../page';
import { ProductColorsList } from './ProductColorsList';
import { ProductMattressSizeList } from './ProductMattressSizeList';

const sizes = ['mattress_size', 'carpet_size', 'pattern_size', 'tile_size'];

/** Products have up to two lists of variants, each with its own section. */
const sections = {
  [PDP_MORE_OPTIONS]: {
    getVariants: ({ relatedProducts }: ProductDetail) => relatedProducts,
    defaultConfig: {
      colorAttributes: ['color'],
      sizeAttributes: [...sizes, 'size'],
      thicknessAttributes: ['grass_carpet_thickness'],
    },
  },
  [PDP_MORE_OPTIONS_2]: {
    getVariants: ({ relatedProducts2 }: ProductDetail) => relatedProducts2,
    defaultConfig: {
      colorAttributes: ['color'],
      sizeAttributes: sizes,
      thicknessAttributes: [] as string[],
    },
  },
};

/** Selects a colour, size or thickness. Each variant is a separate product. */
export function VariantSelect({ name }: { name: keyof typeof sections }) {
  const { product } = useProductPage();
  const { getVariants, defaultConfig } = sections[name];
  const { colorAttributes, sizeAttributes, thicknessAttributes } = useConfig(
    SCREEN_NAME_PDP,
    name,
    defaultConfig,
  );
  const variants = getVariants(product) ?? [];
  const attribute = variants[0]?.related_base_id ?? '';
  if (colorAttributes.includes(attribute)) return <ProductColorsList variants={variants} />;
  if ([...sizeAttributes, ...thicknessAttributes].includes(attribute)) {
    return <ProductMattressSizeList variants={variants} />;
  }
  return null;
}
