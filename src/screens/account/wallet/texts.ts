import { PLACE_ORDER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { useConfig, useTexts } from '#/core/settings';

const defaultTexts = {
  mainTitle: 'Wallet',
  descriptionHeader: '',
  walletBalanceLabel: 'Wallet Balance',
  walletBalanceDesc: 'Include all spendable amount',
  lifetimeCreditedlabel: 'Total Credited',
  pendingCreditLabel: 'Credit Hold',
  lifetimeDebitedLabel: 'Total Debited',
  debitHoldheader: 'Debit Hold',
  historyLabel: 'History',
  pendingLabel: 'Pending',
  noTransactionYet: 'No transactions yet',
  emptyDesc: 'Start transacting with your wallet. All Transactions made will be displayed here.',
  expireOn: 'Expire on',
  availableBalance: 'Available Balance',
  t_pending: 'Pending',
  t_hold: 'Hold',
  t_ref: 'Ref',
};

/** The checkout settings contain these texts, because the wallet is also a payment method. */
export const useWalletTexts = () =>
  useTexts(SCREEN_NAME_CHECKOUT, PLACE_ORDER, defaultTexts, 'mobileAppSpecific');

const defaultConfig = {
  organizationData: {
    groupId: 'velmora_group',
    stationId: 'dovuziroroz_online',
    rewardId: 'wallet',
  },
};

export const useWalletConfig = () => useConfig(SCREEN_NAME_CHECKOUT, PLACE_ORDER, defaultConfig);
