import { AlertModal } from '#/components';
import { PAYMENT_DECLINED_TOAST, PAYMENT_METHOD_COMPONENT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

const defaults = {
  confirmPaymentCancelTitle: 'Are you sure?',
  confirmPaymentDescription: 'Do you want to the cancel the payment?',
};
const buttonDefaults = { cancel: 'Cancel', OK: 'OK' };

interface CancelPaymentDialogProps {
  visible: boolean;
  onDismiss: () => void;
  onConfirm: () => void;
}

export function CancelPaymentDialog({ visible, onDismiss, onConfirm }: CancelPaymentDialogProps) {
  const texts = useTexts(SCREEN_NAME_CHECKOUT, PAYMENT_DECLINED_TOAST, defaults);
  const { cancel, OK } = useTexts(SCREEN_NAME_CHECKOUT, PAYMENT_METHOD_COMPONENT, buttonDefaults);
  return (
    <AlertModal
      visible={visible}
      header={texts.confirmPaymentCancelTitle}
      description={texts.confirmPaymentDescription}
      mainButton={{ enabled: true, label: OK }}
      mainButtonPress={onConfirm}
      cancelButton={{ enabled: true, label: cancel }}
      onClose={onDismiss}
    />
  );
}
