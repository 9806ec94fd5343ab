import type { ResultRecord } from './clients/result';

/**
 * For changes that return the whole record: if the response was lost, the refetched record is used.
 */
export async function confirmMutationResult<Data, Fetched>(
  result: ResultRecord<Data>,
  refetch: () => Promise<ResultRecord<Fetched>>,
  isApplied: (fetched: Fetched) => boolean,
): Promise<ResultRecord<Data | Fetched>> {
  if (result.success || result.error.message) return result;
  const fetched = await refetch();
  return fetched.success && isApplied(fetched.data) ? fetched : result;
}

/** Compares all fields but empty ones, which a service may leave out. */
export const matchesSentRecord = (saved: object, sent: object) =>
  toComparable(saved) === toComparable(sent);

const toComparable = (record: object) =>
  Object.entries(record)
    .flatMap(([field, value]) => (value ? [`${field}: ${String(value).trim()}`] : []))
    .sort()
    .join('\n');
