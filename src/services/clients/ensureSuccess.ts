import { ignoreEmptyListError } from './emptyList';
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

/** Returns the data of a list, or undefined if there are no records. */
export const fetchList = <Data>(request: Promise<CodedResponse<Data>>) =>
  request.then((response) => ensureSuccess(response).data).catch(ignoreEmptyListError);
