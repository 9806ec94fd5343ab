import { getServiceMessage } from './result';

const records =
  '(records?|data|results?|orders?|returns?|cards?|coupons?|vouchers?|items?|products?|transactions?|history|wallet|wishlist)';
const arabicRecords =
  '(سجل|بيانات|نتائج|طلب|مرتجعات|بطاقات|قسائم|كوبونات|منتجات|عناصر|معاملات|محفظة)';

const emptyListPatterns = [
  // No records found. You have no saved cards!
  `\\bno (\\w+ )?${records}( (found|available|exists?|yet)\\b|\\W*$)`,
  // We couldn’t find this order. You don’t have any vouchers yet.
  `\\b(find (this|your|any)|have any|placed any) (\\w+ )?${records}\\b`,
  `\\b${records} (not found|(is|are) empty)\\b`,
  `(لا (توجد|يوجد)|لم (يتم العثور|نعثر) على|ليس)( لديك)?( أي| هذا| هذه)? (ال)?${arabicRecords}`,
].map((pattern) => new RegExp(pattern, 'i'));

/**
 * Some services report an empty list or a missing record as an error, such as "No records found".
 * Use it to catch the errors of a query: it returns undefined then, and throws all others.
 */
export function ignoreEmptyListError(failure: unknown): undefined {
  const message = getServiceMessage(failure);
  if (!emptyListPatterns.some((pattern) => pattern.test(message))) throw failure;
}
