/**
 * Another device or tab may have changed the data since it was displayed. A three-way merge applies
 * only the user’s own edits to the current data.
 */
interface Edit<Value> {
  current: Value;
  /** The data that the user started editing. */
  base: Value;
  edited: Value;
}

/** Fields in the same group are always taken from the same version. */
export function threeWayMergeRecord<Fields extends object>(
  { current, base, edited }: Edit<Fields>,
  fieldGroups: (keyof Fields)[][] = [],
): Fields {
  const isEdited = (field: keyof Fields) =>
    (fieldGroups.find((fields) => fields.includes(field)) ?? [field]).some(
      (member) => edited[member] !== base[member],
    );
  const fields = Object.keys({ ...current, ...edited }) as (keyof Fields)[];
  return Object.fromEntries(
    fields.flatMap((field) => {
      const source = isEdited(field) ? edited : current;
      return field in source ? [[field, source[field]]] : [];
    }),
  ) as Fields;
}
