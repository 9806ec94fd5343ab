import { Refusal } from './result';

/** How the order services answer. */
export interface CodedAnswer<Data = unknown> {
  code?: unknown;
  message?: string;
  data?: Data;
}

/** A refusal comes with status 200 too: only code 100, as a number, is a yes. */
export function accepted<Answer extends CodedAnswer>(answer: Answer) {
  if (answer?.code !== 100) throw new Refusal(answer?.message);
  return answer;
}
