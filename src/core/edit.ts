/**
 * What a shopper changes may have been changed on another device or tab since it was shown: only what
 * was touched here counts, on top of what holds by now.
 */
interface Edit<Value> {
  now: Value;
  /** As the shopper saw it before. */
  seen: Value;
  wanted: Value;
}

export const editedList = <Entry>({ now, seen, wanted }: Edit<Entry[]>): Entry[] => [
  ...now.filter((entry) => wanted.includes(entry) || !seen.includes(entry)),
  ...wanted.filter((entry) => !seen.includes(entry) && !now.includes(entry)),
];

/** Fields that only make sense `together` are taken from the same side. */
export function editedRecord<Fields extends object>(
  { now, seen, wanted }: Edit<Fields>,
  together: (keyof Fields)[][] = [],
): Fields {
  const isTouched = (field: keyof Fields) =>
    (together.find((fields) => fields.includes(field)) ?? [field]).some(
      (each) => wanted[each] !== seen[each],
    );
  const fields = Object.keys({ ...now, ...wanted }) as (keyof Fields)[];
  return Object.fromEntries(
    fields.flatMap((field) => {
      const source = isTouched(field) ? wanted : now;
      return field in source ? [[field, source[field]]] : [];
    }),
  ) as Fields;
}
