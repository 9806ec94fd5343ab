/**
 * Reads JSON from outside. Services and editors write null for what they do not know, also within
 * lists: that is dropped here, so that no screen has to reckon with it.
 */
export const parseJsonWithoutNulls = (text: string): unknown => withoutHoles(JSON.parse(text));

function withoutHoles(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.filter((entry) => entry !== null).map(withoutHoles);
  const record = value as Record<string, unknown>;
  for (const [name, field] of Object.entries(record)) {
    if (field === null) delete record[name];
    else record[name] = withoutHoles(field);
  }
  return record;
}
