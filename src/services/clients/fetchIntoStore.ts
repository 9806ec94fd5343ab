import { createSessionCheck } from '../session';
import { RejectedError } from './result';

/** Fetches a record and saves it, unless the customer or the country has changed in the meantime. */
export async function fetchIntoStore<Data>(
  request: () => Promise<Data | null | undefined>,
  save: (data: Data) => void,
): Promise<Data> {
  const isCurrentSession = createSessionCheck();
  const data = await request();
  if (!data) throw new RejectedError();
  if (isCurrentSession()) save(data);
  return data;
}
