import type { ApplePay } from './types';

const refuse = () => Promise.reject(new Error('A browser has no wallet'));

export const applePay: ApplePay = {
  isAvailable: () => false,
  authorise: refuse,
  pay: refuse,
  cancel: refuse,
};
