import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loader, LoadFailure, palette, Screen, useBackHandler, VelmoraHeader } from '#/components';
import { PAYMENT_DECLINED_TOAST } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { openUrl } from '#/core/links';
import { useTexts } from '#/core/settings';
import { device } from '#/platform/device';
import { KeyboardAvoidingView } from '#/platform/keyboard';
import { WebView } from '#/platform/webView';

import { CancelPaymentDialog } from './CancelPaymentDialog';
import { ProcessingModal } from './ProcessingModal';
import { usePayment } from './usePayment';

const defaults = { paymentHeaderTitle: 'Payment' };

/** Shows the payment provider’s page, then opens the order confirmation or goes back. */
export function PaymentScreen() {
  const texts = useTexts(SCREEN_NAME_CHECKOUT, PAYMENT_DECLINED_TOAST, defaults);
  const { page, step, retry, cancel, ...handlers } = usePayment();
  const [isConfirmingCancel, setConfirmingCancel] = useState(false);
  const confirmCancel = () => setConfirmingCancel(true);
  useBackHandler(() => {
    confirmCancel();
    return true;
  });
  return (
    <Screen
      header={
        <VelmoraHeader
          type="profile_header"
          header={texts.paymentHeaderTitle}
          showBackButton
          onBack={confirmCancel}
        />
      }
    >
      {step === 'failed' ? (
        <LoadFailure onRetry={retry} style={styles.page} />
      ) : (
        page && (
          <KeyboardAvoidingView
            automaticOffset
            behavior="padding"
            enabled={device.os === 'android'}
            style={styles.page}
          >
            <WebView
              url={page}
              label={texts.paymentHeaderTitle}
              isPaymentPage
              onOpenWindow={openUrl}
              onNavigate={handlers.handleNavigation}
              onLoadEnd={handlers.handleLoadEnd}
              onLoadError={handlers.handleLoadError}
              onReload={handlers.handleReload}
              style={styles.page}
            />
          </KeyboardAvoidingView>
        )
      )}
      {step === 'loading' && (
        <View style={styles.overlay}>
          <Loader />
        </View>
      )}
      <ProcessingModal visible={step === 'settling'} />
      <CancelPaymentDialog
        visible={isConfirmingCancel && step !== 'settling'}
        onDismiss={() => setConfirmingCancel(false)}
        onConfirm={() => {
          setConfirmingCancel(false);
          cancel();
        }}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  overlay: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    backgroundColor: palette.white,
  },
});
