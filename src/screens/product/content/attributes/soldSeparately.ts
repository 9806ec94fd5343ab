import type { ProductDetail } from '#/core/records/catalogue';

export type FieldGroup = NonNullable<
  NonNullable<NonNullable<ProductDetail['fieldset']>['pdpGroups']>[number]
>;
export type ProductField = NonNullable<FieldGroup['fields']>[number];

export const hasContent = ({ name, value }: ProductField) =>
  Boolean(name && (value || value === 0));

const mattress = 'is_mattress_included';
const wardrobe = 'is_wardrobe_included';

/**
 * Items that aren’t included, such as the mattress of a bed. A note lists them instead of the
 * fields.
 */
export function getSoldSeparately({ fields }: Partial<Pick<FieldGroup, 'fields'>>) {
  const codes = [mattress, wardrobe].filter((code) => {
    const field = fields?.find((each) => each.code === code);
    return ['No', 'لا'].includes(String(field?.value));
  });
  return { codes, note: getNote(codes) };
}

type Note = 'mattressAndwardrobeSeperatlySold' | 'mattresSeperatlySold' | 'wardrobeSeperatlySold';

function getNote(codes: string[]): Note | undefined {
  if (codes.length === 2) return 'mattressAndwardrobeSeperatlySold';
  if (codes.includes(mattress)) return 'mattresSeperatlySold';
  return codes.includes(wardrobe) ? 'wardrobeSeperatlySold' : undefined;
}
