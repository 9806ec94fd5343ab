import { isGiftCard as isGiftCardTile, isSoldByMeasure } from '#/screens/catalogue/productTypes';

import type { ProductWithFields, OtherProductFields } from './records';

export const isSoldByPiece = ({ otherProductFields }: ProductWithFields) =>
  !isSoldByMeasure(otherProductFields);

/** True if a calculator with its own button replaces the bar with the quantity. */
export const hasCalculator = ({ customized_category }: OtherProductFields) =>
  ['tiles', 'grasscarpet'].includes(customized_category ?? '');

/** Gift cards have their own page and aren’t added to the cart. */
export const isGiftCard = ({ product, otherProductFields }: ProductWithFields) =>
  product.categoryLevel1 === 'Gift Cards' || isGiftCardTile({ fields: otherProductFields });
