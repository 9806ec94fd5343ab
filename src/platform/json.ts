/**
 * Reads JSON from outside. Services and editors leave empty entries in their lists: these are
 * dropped here, so that no screen has to reckon with them.
 */
export const parseJson = (text: string): unknown => withoutHoles(JSON.parse(text));

function withoutHoles(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.filter((entry) => entry !== null).map(withoutHoles);
  const record = value as Record<string, unknown>;
  for (const name of Object.keys(record)) record[name] = withoutHoles(record[name]);
  return record;
}
