import { findAnyMobile } from '#/core/format';
import { cartGraphql, customerGraphql } from '#/core/graphql';
import { cartOutput } from '#/core/records/cart';
import { giftVoucher, type GiftVoucher } from '#/core/records/customer';
import type { WalletBalance } from '#/core/records/wallet';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setPaymentLoader } from '#/core/store/checkout';

import { BrivoGraphqlClient } from '../clients/customer';
import { RejectedError, logErrorAs, toResult } from '../clients/result';
import { WalletRestClient } from '../clients/wallet';
import { sendCartRequest, fetchCurrentCart, changeCart } from './change';

const VALIDATE_GIFT_CARD = customerGraphql(
  `query VALIDATE_GIFT_CARD($input: ValidateGiftVoucherInput!) {
    validateGiftvoucher(input: $input) { ...giftVoucher }
  }`,
  [giftVoucher],
);

/** Tells what a gift card holds; an unknown one has no number. */
export const validateGiftCard = ({ giftCardNumber }: { giftCardNumber: string }) =>
  toResult(async () => {
    const input = { giftVoucherNumber: giftCardNumber };
    const answer = await BrivoGraphqlClient.request(VALIDATE_GIFT_CARD, { input });
    if (!answer.validateGiftvoucher) throw new RejectedError();
    return answer.validateGiftvoucher;
  });

const VALIDATE_GIFT_CARD_PIN = customerGraphql(`
  query VALIDATE_GIFT_CARD_PIN($input: ValidateGiftVoucherPinInput!) {
    validateGiftvoucherPin(input: $input) { giftVoucherNumber }
  }
`);

/** The PIN is right when the answer names the card. */
export const validateGiftCardPin = (card: { giftCardNumber: string; pin: string }) =>
  toResult(async () => {
    const input = { giftVoucherNumber: card.giftCardNumber, pin: card.pin };
    const answer = await BrivoGraphqlClient.request(VALIDATE_GIFT_CARD_PIN, { input });
    if (!answer.validateGiftvoucherPin) throw new RejectedError();
    return answer.validateGiftvoucherPin;
  });

const SET_GIFT_CARD_INFORMATION = cartGraphql(
  `mutation SET_GIFT_CARD_INFORMATION($input: GiftCardInputs!) {
    setGiftCardInformation(input: $input) { ...cartOutput }
  }`,
  [cartOutput],
);

/** Pays with a gift card; without one, the card on the cart is taken off. */
export const updateGiftCardInformation = (card?: Partial<GiftVoucher>) =>
  changeCart(
    async (cartToken) => {
      const input = card && {
        currentBalance: card.currentBalance ?? 0,
        giftVoucherNumber: card.giftVoucherNumber ?? '',
        gvType: card.gvType ?? '',
        validUpTo: card.validUpTo ?? '',
      };
      const answer = await sendCartRequest(SET_GIFT_CARD_INFORMATION, {
        input: { cartToken, ...input },
      });
      return answer.setGiftCardInformation;
    },
    logError,
    ({ giftCard }) => (giftCard?.giftVoucherNumber ?? '') === (card?.giftVoucherNumber ?? ''),
  );

const SET_TOVRA_REWARD_INFORMATION = cartGraphql(
  `mutation SET_TOVRA_REWARD_INFORMATION($input: TovraRewardInput!) {
    setTovraRewardInformation(input: $input) { ...cartOutput }
  }`,
  [cartOutput],
);

/** Pays with the customer's points, or no longer. Without a choice, the cart only tells the points. */
export async function setTovraRewardInformation(tovraNumber: string, choice?: boolean) {
  store.dispatch(setPaymentLoader(true));
  const result = await changeCart(
    async () => {
      const isApplied = choice ?? !!(await fetchCurrentCart())?.tovraReward?.isApplied;
      const input = { tovraNumber, isApplied };
      return (await sendCartRequest(SET_TOVRA_REWARD_INFORMATION, { input }))
        .setTovraRewardInformation;
    },
    logErrorAs('SET_TOVRA_REWARD_INFORMATION', { tovraNumber }),
    ({ tovraReward }) => choice === undefined || !!tovraReward?.isApplied === choice,
  );
  store.dispatch(setPaymentLoader(false));
  return result;
}

/** What the customer's wallet of the store country holds. */
export const checkWalletBalance = () =>
  toResult(async () => {
    const { auth } = store.getState();
    const { data } = await WalletRestClient.post<{ data?: WalletBalance }>(
      '/rest/v1/wallet/balance',
      { country: auth.country, mobileNumber: findAnyMobile(auth.userProfile, auth.country) ?? '' },
    );
    if (!data) throw new RejectedError();
    return data;
  }, logError);

const SET_WALLET_TO_CART = cartGraphql(
  `mutation SET_WALLET_TO_CART($input: WalletInputs!) {
    setWalletInformation(input: $input) { ...cartOutput }
  }`,
  [cartOutput],
);

export const setWalletAmountToTheCart = (input: { isApplied: boolean; walletId: string }) =>
  changeCart(
    async () => (await sendCartRequest(SET_WALLET_TO_CART, { input })).setWalletInformation,
    logError,
    ({ wallet }) => !!wallet?.isApplied === input.isApplied,
  );
