import type { ApplePay } from './types';

const reject = () => Promise.reject(new Error('Apple Pay is only available in the iOS app'));

export const applePay: ApplePay = {
  isAvailable: () => false,
  authorise: reject,
  pay: reject,
  cancel: reject,
};
