import type { TovraData, TovraTransaction } from '#/core/records/tovra';
import { logError } from '#/core/report';

import { BrivoRestClient } from './clients/customer';
import { RejectedError, toResult } from './clients/result';

/** What the loyalty programme knows somebody by: a mobile number in a country. */
export interface TovraContact {
  country: string;
  MobileNumber: string;
}

interface TovraMember {
  country: string;
  tovraNumber: string;
}

/** Whether a membership waits for this number. "OtpScreen" if so: a code is on its way to it. */
export const getTovraScreen = (contact: TovraContact) =>
  toResult(() => ask<{ screen?: string }>('getscreen', contact), logError);

/** Links the membership to the customer who is signed in. */
export const verifyOtpTovra = (contact: TovraContact & { PIN: string }) =>
  toResult(async () => {
    await ask('verifyotp', contact);
    return null;
  }, logError);

export const getTovraData = (member: TovraMember) =>
  toResult(async () => {
    const { data } = await ask<{ data?: TovraData }>('gettovradata', member);
    if (!data) throw new RejectedError();
    return data;
  }, logError);

export const getTovraTransactions = (member: TovraMember & TovraContact) =>
  toResult(async () => {
    const { data } = await ask<{ data?: TovraTransaction[] }>('gettransactions', member);
    return data ?? [];
  }, logError);

/** The programme says yes with "created" alone, whatever it was asked. */
const ask = <Answer>(what: string, body: object) =>
  BrivoRestClient.post<Answer>(`/tovra/${what}`, body, { expectedStatus: 201 });
