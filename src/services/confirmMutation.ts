import type { ResultRecord } from './clients/result';

/**
 * Whether a change was made. No answer does not mean no: `look` then asks the service, so that the
 * same is not sent again. With words of its own the service has refused.
 */
export const confirmMutation = async (
  { error }: Pick<ResultRecord<unknown>, 'error'>,
  refetch: () => Promise<boolean>,
): Promise<boolean> => !error || (!error.message && (await refetch()));

/** The same for a change that is answered with the whole record: the one that is seen will do. */
export async function confirmMutationResult<Heard, Seen>(
  result: ResultRecord<Heard>,
  refetch: () => Promise<ResultRecord<Seen>>,
  isApplied: (seen: Seen) => boolean,
): Promise<ResultRecord<Heard | Seen>> {
  if (result.success || result.error.message) return result;
  const seen = await refetch();
  return seen.success && isApplied(seen.data) ? seen : result;
}

/** Whether a service keeps a record as it was sent, all of it. What is empty may be missing there. */
export const matchesSentRecord = (saved: object, sent: object) =>
  filledIn(saved) === filledIn(sent);

const filledIn = (record: object) =>
  Object.entries(record)
    .flatMap(([field, value]) => (value ? [`${field}: ${String(value).trim()}`] : []))
    .sort()
    .join('\n');
