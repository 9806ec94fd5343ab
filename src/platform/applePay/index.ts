import { NativeModules, Platform } from 'react-native';

import type { ApplePay } from './types';

type Call = (request: string, onSuccess: (answer: unknown) => void, onError: () => void) => void;
type Wallet = Record<'PayWithApplePay' | 'FinalPayWithApplePay', Call>;

/** Part of builds that have a merchant's certificate. */
const wallet = (): Wallet | undefined =>
  Platform.OS === 'ios' ? NativeModules.PayFort : undefined;

const call = <Answer>(name: keyof Wallet, request: object) =>
  new Promise<Answer>((resolve, reject) => {
    const fail = () => reject(new Error('The payment sheet was closed'));
    const found = wallet();
    if (!found) return fail();
    found[name](JSON.stringify(request), (answer) => resolve(read(answer) as Answer), fail);
  });

/** The answer comes as a record, or as the text of one. */
const read = (answer: unknown) => (typeof answer === 'string' ? JSON.parse(answer) : answer) ?? {};

export const applePay: ApplePay = {
  isAvailable: () => !!wallet(),
  authorise: (request) => call('PayWithApplePay', request),
  pay: (request) => call('FinalPayWithApplePay', request),
};
