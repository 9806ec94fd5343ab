/** Services return null for missing values, even in arrays. Removing them saves checks everywhere else. */
export const parseJsonWithoutNulls = (text: string): unknown => removeNulls(JSON.parse(text));

function removeNulls(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.filter((entry) => entry !== null).map(removeNulls);
  const record = value as Record<string, unknown>;
  for (const [name, field] of Object.entries(record)) {
    if (field === null) delete record[name];
    else record[name] = removeNulls(field);
  }
  return record;
}
