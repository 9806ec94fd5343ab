import { COMPONENT_NAME_MY_TOVRA } from '#/core/constants/componentKeys';
import { type CountryCode, forEveryCountry } from '#/core/constants/countries';
import { SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import type { TovraTransaction } from '#/core/records/tovra';
import { useConfig, useTexts } from '#/core/settings';

interface HistoryTab {
  id: NonNullable<TovraTransaction['type']>;
  label: string;
}

const defaultTexts = {
  myTovra: 'My Tovra',

  linkingScreenTitle: "Oh Uh, you haven't linked an Tovra Account",
  linkingScreenDesc: 'Do you have Tovra Account?',
  linkHere: 'LINK HERE',
  registerTitle: 'Oh Uh, you haven’t Register an Tovra Account',
  registerDesc:
    'If you don’t have an Tovra account yet, it’s a simple process. You can easily connect your shopping account to create your Tovra account, and we’ll help you create one right away.',
  notNow: 'NOT NOW',
  createBtnLabel: 'CREATE AN TOVRA ACCOUNT',
  otpScreenTitle: 'OTP Verification',
  otpScreenDesc: 'We have sent OTP on your register mobile Number',
  verifyLabel: 'Verify',
  invalidOTP: 'Invalid OTP',
  otpVerificationSuccessMsg: 'Tovra linked to your account',

  availablePoints: 'Available Points',
  pendingPoints: 'Pending Points',
  nosLabel: 'Nos',
  minValueLabel: 'Minimum Points required to Redeem is {minPointsRequired}',
  platinumMember: 'Platinum Member',
  goldMember: 'Gold Member',
  silverMember: 'Silver Member',

  tabs: [
    { id: 'reward', label: 'Rewards' },
    { id: 'redeem', label: 'Redeem' },
    { id: 'return', label: 'Returns' },
  ] as HistoryTab[],
  orderPlacedLabel: 'Order Placed,',
  redeemedLabel: 'Redeemed,',
  saleReturnLabel: 'Sale Return,',
  noTransactionMsg: 'No history of transactions made on VELMORA HOME',
};

export type TovraTexts = typeof defaultTexts;

export const useTovraTexts = () =>
  useTexts(SCREEN_NAME_MY_ACCOUNT, COMPONENT_NAME_MY_TOVRA, defaultTexts);

interface TovraConfig extends Record<CountryCode, { minValue?: number }> {
  /** The number of digits of a code. */
  otpCount: number;
  /** The registration page, if it isn’t on the retailer’s website. */
  registrationUrl: string;
}
const defaultConfig: TovraConfig = {
  otpCount: 5,
  registrationUrl: '',
  ...forEveryCountry({}),
};

export const useTovraConfig = () =>
  useConfig(SCREEN_NAME_MY_ACCOUNT, COMPONENT_NAME_MY_TOVRA, defaultConfig);
