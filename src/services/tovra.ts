import type { TovraData, TovraTransaction } from '#/core/records/tovra';
import { logError } from '#/core/report';

import { BrivoRestClient } from './clients/customer';
import { RejectedError, toResult } from './clients/result';

/** The loyalty programme identifies customers by their mobile number and country. */
export interface TovraContact {
  country: string;
  MobileNumber: string;
}

interface TovraMember {
  country: string;
  tovraNumber: string;
}

/** `screen` is "OtpScreen" if there is a membership for this number. A code has been sent then. */
export const getTovraScreen = (contact: TovraContact) =>
  toResult(() => post<{ screen?: string }>('getscreen', contact), logError);

/** Links the membership to the signed-in customer. */
export const verifyOtpTovra = (contact: TovraContact & { PIN: string }) =>
  toResult(async () => {
    await BrivoRestClient.postForStatus('/tovra/verifyotp', contact, success);
    return null;
  }, logError);

export const getTovraData = (member: TovraMember) =>
  toResult(async () => {
    const { data } = await post<{ data?: TovraData }>('gettovradata', member);
    if (!data) throw new RejectedError();
    return data;
  }, logError);

export const getTovraTransactions = (member: TovraMember & TovraContact) =>
  toResult(
    async () => (await post<{ data?: TovraTransaction[] }>('gettransactions', member)).data ?? [],
    logError,
  );

/** Only status 201 is a success, whatever the request. */
const success = { expectedStatus: 201 };

const post = <ResponseBody>(path: string, body: object) =>
  BrivoRestClient.post<ResponseBody>(`/tovra/${path}`, body, success);
