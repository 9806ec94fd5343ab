import type { createQueue } from './queue';
import { Refusal, resultOf, type ResultRecord } from './result';
import { rememberSession } from './session';

/**
 * For a record that every answer brings whole: asks for it in turn and hands it to `keep`, unless
 * somebody else shops by then.
 */
export const createKeeper =
  <Kept>(inTurn: ReturnType<typeof createQueue>, keep: (record: Kept) => void) =>
  (
    ask: () => Promise<Kept | null>,
    report?: (failure: unknown) => void,
    question?: string,
  ): Promise<ResultRecord<Kept>> =>
    inTurn(
      () =>
        resultOf(async () => {
          const isCurrentSession = rememberSession();
          const record = await ask();
          if (!record) throw new Refusal();
          if (isCurrentSession()) keep(record);
          return record;
        }, report),
      question,
    );
