import { skipToken, useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { LoaderModal, palette, Seperator, Toggle, VelmoraText } from '#/components';
import { PLACE_ORDER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { findAnyMobile, formatMoney, replaceVariables } from '#/core/format';
import { useQueryKeys } from '#/core/queryKeys';
import { errorToast } from '#/core/report';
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

/** Pays with store credit. */
export function VelmoraWallet({ cart, payment, amounts }: Checkout) {
  const texts = useTexts(SCREEN_NAME_CHECKOUT, PLACE_ORDER, defaults, 'mobileAppSpecific');
  const { enableVelmoraWallet } = useCheckoutConfig();
  const { userProfile, country } = useAppSelector((state) => state.auth);
  const mobileNumber = findAnyMobile(userProfile, country);
  const { data: wallet } = useQuery({
    queryKey: useQueryKeys().walletBalance(mobileNumber),
    queryFn: mobileNumber ? () => unwrap(checkWalletBalance()) : skipToken,
    retry: retryUnlessRejected,
  });

  const isApplied = cart.wallet?.isApplied === true;
  const [isUpdating, toggleWallet] = useAsyncAction(async () => {
    const walletId = wallet?.walletId ?? '';
    const { success, error } = await setWalletAmountToTheCart({ isApplied: !isApplied, walletId });
    if (!success) errorToast(error.message);
  });
  if (!enableVelmoraWallet || !wallet || wallet.balance <= 0) return null;
  const { balance, currency } = wallet;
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
      <LoaderModal visible={isUpdating} showLoader />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 10, padding: 16, paddingBottom: 0, backgroundColor: palette.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});
