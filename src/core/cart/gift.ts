import { FREEBIE_RULE_KEYWORD } from '#/core/constants/promotions';
import type { CartItem } from '#/core/records/cart';

/** Checks the promotion too, because items of other offers can also be free. */
export const isFreeGift = ({ product }: CartItem): boolean =>
  !!product?.cart?.isFreeItem && product.cart.groupBy?.ruleType === FREEBIE_RULE_KEYWORD;
