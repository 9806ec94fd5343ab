import { isGiftCard as isGiftCardTile } from '#/screens/catalogue/cards/kinds';

import type { KnownProduct, OtherProductFields } from './records';

/** Sold by the shopper's own measures. */
export const isSoldByMeasure = ({ customized_uom, customized_category }: OtherProductFields) =>
  Boolean(customized_uom || customized_category);

export const isSoldByPiece = ({ otherProductFields }: KnownProduct) =>
  !isSoldByMeasure(otherProductFields);

/** Has a calculator that leads on, in place of the bar with the quantity. */
export const hasCalculator = ({ customized_category }: OtherProductFields) =>
  ['tiles', 'grasscarpet'].includes(customized_category ?? '');

/** Sold on a page of its own, apart from the cart. */
export const isGiftCard = ({ product, otherProductFields }: KnownProduct) =>
  product.categoryLevel1 === 'Gift Cards' || isGiftCardTile({ fields: otherProductFields });
