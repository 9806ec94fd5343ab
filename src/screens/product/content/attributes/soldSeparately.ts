import type { ProductDetail } from '#/core/records/catalogue';

export type FieldGroup = NonNullable<
  NonNullable<NonNullable<ProductDetail['fieldset']>['pdpGroups']>[number]
>;
export type ProductField = NonNullable<FieldGroup['fields']>[number];

/** A field without a name or a value says nothing. */
export const hasContent = ({ name, value }: ProductField) =>
  Boolean(name && (value || value === 0));

const mattress = 'is_mattress_included';
const wardrobe = 'is_wardrobe_included';

/** What shoppers may expect with the product and have to buy beside it: a note tells of it. */
export function soldSeparately({ fields }: Partial<Pick<FieldGroup, 'fields'>>) {
  const codes = [mattress, wardrobe].filter((code) => {
    const field = fields?.find((each) => each.code === code);
    return ['No', 'لا'].includes(String(field?.value));
  });
  return { codes, note: noteOf(codes) };
}

type Note = 'mattressAndwardrobeSeperatlySold' | 'mattresSeperatlySold' | 'wardrobeSeperatlySold';

function noteOf(codes: string[]): Note | undefined {
  if (codes.length === 2) return 'mattressAndwardrobeSeperatlySold';
  if (codes.includes(mattress)) return 'mattresSeperatlySold';
  return codes.includes(wardrobe) ? 'wardrobeSeperatlySold' : undefined;
}
