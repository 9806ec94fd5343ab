import { isGiftCard as isGiftCardTile, isSoldByMeasure } from '#/screens/catalogue/productTypes';

import type { ProductWithFields, OtherProductFields } from './records';

export const isSoldByPiece = ({ otherProductFields }: ProductWithFields) =>
  !isSoldByMeasure(otherProductFields);

/** Has a calculator that leads on, in place of the bar with the quantity. */
export const hasCalculator = ({ customized_category }: OtherProductFields) =>
  ['tiles', 'grasscarpet'].includes(customized_category ?? '');

/** Sold on a page of its own, apart from the cart. */
export const isGiftCard = ({ product, otherProductFields }: ProductWithFields) =>
  product.categoryLevel1 === 'Gift Cards' || isGiftCardTile({ fields: otherProductFields });
