import { skipToken, useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import {
  LoadingOverlay,
  palette,
  Seperator,
  TextLink,
  Toggle,
  useLanguage,
  VelmoraText,
} from '#/components';
import { PLACE_ORDER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { findAnyMobile, formatMoney, replaceVariables } from '#/core/format';
import { useQueryKeys } from '#/core/queryKeys';
import { errorToast } from '#/core/report';
import { openSheet } from '#/core/sheets';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import { checkWalletBalance, setWalletAmountToTheCart } from '#/services/cart';
import { retryUnlessRejected, unwrap } from '#/services/clients/result';

import type { Checkout } from '../useCheckout';
import { useCheckoutConfig } from '../texts';

const defaults = {
  onlineWalletBalance: 'Online wallet Balance',
  insufficientBalnceNote:
    'Your wallet credit balance is insufficient for the order. Please select an additional payment method to cover the remaining balance of {currency} {amount}.',
  noAdditionalPaymentRequired:
    'No additional payment is required as your wallet credit covers the full balance of this order.',
};

const addMobileLabel = {
  en: 'Add your mobile number to use your wallet balance',
  ar: 'أضف رقم جوالك لاستخدام رصيد محفظتك',
};

/** Pays with store credit. */
export function VelmoraWallet({ cart, payment, amounts }: Checkout) {
  const texts = useTexts(SCREEN_NAME_CHECKOUT, PLACE_ORDER, defaults, 'mobileAppSpecific');
  const { enableVelmoraWallet } = useCheckoutConfig();
  const language = useLanguage();
  const { userProfile, country } = useAppSelector((state) => state.auth);
  const mobileNumber = findAnyMobile(userProfile, country);
  const { data: wallet } = useQuery({
    queryKey: useQueryKeys().walletBalance(mobileNumber),
    queryFn: mobileNumber ? () => unwrap(checkWalletBalance()) : skipToken,
    retry: retryUnlessRejected,
  });

  const isApplied = cart.wallet?.isApplied === true;
  const [isUpdating, toggleWallet] = useAsyncAction(async () => {
    const { success, error } = await setWalletAmountToTheCart({
      isApplied: !isApplied,
      walletId: wallet?.walletId ?? cart.wallet?.walletId ?? '',
    });
    if (success) payment.clear();
    else errorToast(error.message);
  });
  if (!enableVelmoraWallet || !userProfile) return null;
  if (!mobileNumber) {
    return (
      <View style={styles.block}>
        <TextLink label={addMobileLabel[language]} onPress={() => openSheet('updateMobile')} />
        <Seperator />
      </View>
    );
  }
  // The cart may only have the balance once the wallet is applied.
  const balance = wallet?.balance ?? cart.wallet?.currentBalance;
  if (!isApplied && !(Number(balance) > 0)) return null;
  const currency = wallet?.currency ?? cart.countryInfo?.currency;
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <Toggle label={texts.onlineWalletBalance} currentState={isApplied} onPress={toggleWallet} />
        <VelmoraText variant="T13" flex>
          {`${texts.onlineWalletBalance} : `}
          <VelmoraText variant="T13" mediumText>
            {formatMoney(currency, balance)}
          </VelmoraText>
        </VelmoraText>
      </View>
      {isApplied && (
        <VelmoraText variant="T12" color={payment.isFree ? palette.green_4 : undefined}>
          {payment.isFree
            ? texts.noAdditionalPaymentRequired
            : replaceVariables(texts.insufficientBalnceNote, {
                currency,
                amount: formatMoney('', amounts.toPay),
              })}
        </VelmoraText>
      )}
      <Seperator />
      {isUpdating && <LoadingOverlay />}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 10, padding: 16, paddingBottom: 0, backgroundColor: palette.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});
