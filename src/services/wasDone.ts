import type { ResultRecord } from './clients/result';

/**
 * Whether a change was made. No answer does not mean no: `look` then asks the service, so that the
 * same is not sent again. With words of its own the service has refused.
 */
export const wasDone = async (
  { error }: Pick<ResultRecord<unknown>, 'error'>,
  look: () => Promise<boolean>,
): Promise<boolean> => !error || (!error.message && (await look()));

/** The same for a change that is answered with the whole record: the one that is seen will do. */
export async function heardOrSeen<Heard, Seen>(
  result: ResultRecord<Heard>,
  look: () => Promise<ResultRecord<Seen>>,
  isMade: (seen: Seen) => boolean,
): Promise<ResultRecord<Heard | Seen>> {
  if (result.success || result.error.message) return result;
  const seen = await look();
  return seen.success && isMade(seen.data) ? seen : result;
}

/** Whether a service keeps a record as it was sent, all of it. What is empty may be missing there. */
export const isAsSent = (kept: object, sent: object) => filledIn(kept) === filledIn(sent);

const filledIn = (record: object) =>
  Object.entries(record)
    .flatMap(([field, value]) => (value ? [`${field}: ${String(value).trim()}`] : []))
    .sort()
    .join('\n');
