import { findAnyMobile } from '#/core/format';
import { cartGraphql, customerGraphql } from '#/core/graphql';
import { cartOutput } from '#/core/records/cart';
import { giftVoucher, type GiftVoucher } from '#/core/records/customer';
import type { WalletBalance } from '#/core/records/wallet';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setPaymentLoader } from '#/core/store/checkout';

import { KorvaGraphqlClient } from '../clients/cart';
import { BrivoGraphqlClient } from '../clients/customer';
import { RejectedError, logErrorAs, toResult } from '../clients/result';
import { WalletRestClient } from '../clients/wallet';
import { changeCart } from './change';

const VALIDATE_GIFT_CARD = customerGraphql(
  `query VALIDATE_GIFT_CARD($input: ValidateGiftVoucherInput!) {
    validateGiftvoucher(input: $input) { ...giftVoucher }
  }`,
  [giftVoucher],
);

/** The balance of a gift card. Empty for an unknown card. */
export const validateGiftCard = ({ giftCardNumber }: { giftCardNumber: string }) =>
  toResult(async () => {
    const input = { giftVoucherNumber: giftCardNumber };
    const result = await BrivoGraphqlClient.request(VALIDATE_GIFT_CARD, { input });
    return result.validateGiftvoucher;
  });

const VALIDATE_GIFT_CARD_PIN = customerGraphql(`
  query VALIDATE_GIFT_CARD_PIN($input: ValidateGiftVoucherPinInput!) {
    validateGiftvoucherPin(input: $input) { giftVoucherNumber }
  }
`);

/** Only returns the number of the gift card if the PIN belongs to it. */
export const validateGiftCardPin = (card: { giftCardNumber: string; pin: string }) =>
  toResult(async () => {
    const input = { giftVoucherNumber: card.giftCardNumber, pin: card.pin };
    const result = await BrivoGraphqlClient.request(VALIDATE_GIFT_CARD_PIN, { input });
    return result.validateGiftvoucherPin;
  });

const SET_GIFT_CARD_INFORMATION = cartGraphql(
  `mutation SET_GIFT_CARD_INFORMATION($input: GiftCardInputs!) {
    setGiftCardInformation(input: $input) { ...cartOutput }
  }`,
  [cartOutput],
);

/** Applies a gift card, or removes the current one if called without. */
export const updateGiftCardInformation = (card?: Partial<GiftVoucher>) =>
  changeCart(async (cartToken) => {
    const input = card && {
      currentBalance: card.currentBalance ?? 0,
      giftVoucherNumber: card.giftVoucherNumber ?? '',
      gvType: card.gvType ?? '',
      validUpTo: card.validUpTo ?? '',
    };
    const result = await KorvaGraphqlClient.request(SET_GIFT_CARD_INFORMATION, {
      input: { cartToken, ...input },
    });
    return result.setGiftCardInformation;
  }, logError);

const SET_TOVRA_REWARD_INFORMATION = cartGraphql(
  `mutation SET_TOVRA_REWARD_INFORMATION($input: TovraRewardInput!) {
    setTovraRewardInformation(input: $input) { ...cartOutput }
  }`,
  [cartOutput],
);

/** Applies or removes the customer’s points. Without `shouldApply`, only updates their balance. */
export async function setTovraRewardInformation(tovraNumber: string, shouldApply?: boolean) {
  store.dispatch(setPaymentLoader(true));
  const result = await changeCart(
    async () => {
      const isApplied = shouldApply ?? !!store.getState().cart.cartData.tovraReward?.isApplied;
      const input = { tovraNumber, isApplied };
      return (await KorvaGraphqlClient.request(SET_TOVRA_REWARD_INFORMATION, { input }))
        .setTovraRewardInformation;
    },
    logErrorAs('SET_TOVRA_REWARD_INFORMATION', { tovraNumber }),
  );
  store.dispatch(setPaymentLoader(false));
  return result;
}

/** The balance of the customer’s wallet in the store country. */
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
    async () =>
      (await KorvaGraphqlClient.request(SET_WALLET_TO_CART, { input })).setWalletInformation,
    logError,
  );
