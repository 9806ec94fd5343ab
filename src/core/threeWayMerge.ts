/**
 * What a shopper changes may have been changed on another device or tab since it was shown: only what
 * was touched here counts, on top of what holds by now.
 */
interface Edit<Value> {
  current: Value;
  /** As the shopper saw it before. */
  base: Value;
  edited: Value;
}

export const threeWayMergeList = <Entry>({ current, base, edited }: Edit<Entry[]>): Entry[] => [
  ...current.filter((entry) => edited.includes(entry) || !base.includes(entry)),
  ...edited.filter((entry) => !base.includes(entry) && !current.includes(entry)),
];

/** Fields that only make sense `together` are taken from the same side. */
export function threeWayMergeRecord<Fields extends object>(
  { current, base, edited }: Edit<Fields>,
  fieldGroups: (keyof Fields)[][] = [],
): Fields {
  const isTouched = (field: keyof Fields) =>
    (fieldGroups.find((fields) => fields.includes(field)) ?? [field]).some(
      (each) => edited[each] !== base[each],
    );
  const fields = Object.keys({ ...current, ...edited }) as (keyof Fields)[];
  return Object.fromEntries(
    fields.flatMap((field) => {
      const source = isTouched(field) ? edited : current;
      return field in source ? [[field, source[field]]] : [];
    }),
  ) as Fields;
}
