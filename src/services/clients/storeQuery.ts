import { createSessionCheck } from '../session';
import { createRequestCounter } from './requestCounter';
import { createQueue } from './queue';
import { RejectedError, toResult, type ResultRecord } from './result';

interface Keeping<Kept> {
  save: (record: Kept) => void;
  /** What a failure leaves; without it, what was there before. */
  onFailure?: () => void;
  /**
   * Questions go out one after the other ("inTurn", or in a queue shared with other work), or at
   * once, and then only the answer to the latest is kept.
   */
  order: 'inTurn' | 'latest' | ReturnType<typeof createQueue>;
}

/**
 * Asks for a record that every answer brings whole, and hands it to `keep`: unless somebody else
 * shops by then, or in another country. Who asks under the `name` of the last question, while that
 * is not answered yet, gets the same answer.
 */
export function createStoreQuery<Kept>({ save, onFailure, order }: Keeping<Kept>) {
  const atOnce = <Result>(work: () => Promise<Result>) => work();
  const run = order === 'latest' ? atOnce : order === 'inTurn' ? createQueue() : order;
  const newQuestion = createRequestCounter();
  let last: { name?: string; isCurrentSession: () => boolean; result: Promise<ResultRecord<Kept>> };

  async function ask(question: Question<Kept>, report?: (failure: unknown) => void) {
    const isCurrentSession = createSessionCheck();
    const isLatest = newQuestion();
    const mayKeep = () => isCurrentSession() && (order !== 'latest' || isLatest());

    const result = await toResult(async () => {
      const record = await question();
      if (!record) throw new RejectedError();
      if (mayKeep()) save(record);
      return record;
    }, report);
    if (!result.success && mayKeep()) onFailure?.();
    return result;
  }

  return (question: Question<Kept>, report?: (failure: unknown) => void, name?: string) => {
    if (name && last?.name === name && last.isCurrentSession()) return last.result;
    const result = run(() => ask(question, report));
    const asked = { name, isCurrentSession: createSessionCheck(), result };
    last = asked;
    void result.then(() => delete asked.name);
    return result;
  };
}

type Question<Kept> = () => Promise<Kept | null | undefined>;
