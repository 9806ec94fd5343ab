import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loader, palette, Screen, useBackHandler, VelmoraHeader } from '#/components';
import { PAYMENT_DECLINED_TOAST } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';
import { WebView } from '#/platform/webView';
import { PendingPaymentNotice } from '#/screens/cart/PendingPaymentNotice';

import { CancelPaymentDialog } from './CancelPaymentDialog';
import { ProcessingModal } from './ProcessingModal';
import { usePayment } from './usePayment';

const defaults = { paymentHeaderTitle: 'Payment' };

/** The page of a payment provider. Its end, or leaving it, leads to the confirmation or back. */
export function PaymentScreen() {
  const texts = useTexts(SCREEN_NAME_CHECKOUT, PAYMENT_DECLINED_TOAST, defaults);
  const { page, step, isLoading, follow, finish, show } = usePayment();
  const [isAsking, setAsking] = useState(false);
  const ask = () => setAsking(true);
  useBackHandler(() => {
    ask();
    return true;
  });
  return (
    <Screen
      header={
        <VelmoraHeader
          type="profile_header"
          header={texts.paymentHeaderTitle}
          showBackButton
          onBack={ask}
        />
      }
    >
      {step === 'unknown' ? (
        <PendingPaymentNotice reason="unknown" onRetry={() => finish({})} />
      ) : (
        page && (
          <WebView
            address={page}
            label={texts.paymentHeaderTitle}
            onNavigate={follow}
            onLoadEnd={show}
            onLoadError={() => finish({})}
            style={styles.page}
          />
        )
      )}
      {isLoading && step === 'open' && (
        <View style={styles.veil}>
          <Loader />
        </View>
      )}
      <ProcessingModal visible={step === 'settling'} />
      <CancelPaymentDialog
        visible={isAsking && step !== 'settling'}
        onDismiss={() => setAsking(false)}
        onConfirm={() => {
          setAsking(false);
          finish({ isCancelled: true });
        }}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  veil: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    backgroundColor: palette.white,
  },
});
