import { RejectedError } from './result';

/** The response format of the order services. */
export interface CodedResponse<Data = unknown> {
  code?: unknown;
  message?: string;
  data?: Data;
}

/** Errors have status 200, too. Only code 100, as a number, is a success. */
export function ensureSuccess<ResponseBody extends CodedResponse>(response: ResponseBody) {
  if (response?.code !== 100) throw new RejectedError(response?.message);
  return response;
}
