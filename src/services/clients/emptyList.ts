import { getServiceMessage } from './result';

const records =
  '(records?|data|results?|orders?|returns?|cards?|coupons?|vouchers?|items?|products?|transactions?|history|wallet|wishlist)';
const arabicRecords =
  '(سجل|بيانات|نتائج|طلب|مرتجعات|بطاقات|قسائم|كوبونات|منتجات|عناصر|معاملات|محفظة)';

const emptyListPatterns = [
  // No records found. You have no saved cards!
  `\\bno (\\w+ )?${records}( (found|available|exists?|yet)\\b|\\W*$)`,
  // We couldn’t find any orders. You don’t have any vouchers yet.
  `\\b(find|have|placed) any (\\w+ )?${records}\\b`,
  `\\b${records} (not found|(is|are) empty)\\b`,
  `(لا (توجد|يوجد)|لم (يتم العثور|نعثر) على|ليس)( لديك)?( أي)? ${arabicRecords}`,
].map((pattern) => new RegExp(pattern, 'i'));

/**
 * Some services report an empty list as an error, such as "No records found". Use it to catch the
 * errors of a list: it returns undefined then, and throws all others.
 */
export function ignoreEmptyListError(failure: unknown): undefined {
  const message = getServiceMessage(failure);
  if (!emptyListPatterns.some((pattern) => pattern.test(message))) throw failure;
}
