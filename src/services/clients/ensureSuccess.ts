import { RejectedError } from './result';

/** How the order services answer. */
export interface CodedResponse<Data = unknown> {
  code?: unknown;
  message?: string;
  data?: Data;
}

/** A refusal comes with status 200 too: only code 100, as a number, is a yes. */
export function ensureSuccess<Answer extends CodedResponse>(response: Answer) {
  if (response?.code !== 100) throw new RejectedError(response?.message);
  return response;
}
