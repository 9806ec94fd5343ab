import { useAsyncAction } from '#/core/useAsyncAction';

import { LoaderModal } from '../loaders/LoaderModal';
import { AlertModal } from './AlertModal';

interface ConfirmDialogProps {
  visible: boolean;
  title: string;
  message: string;
  confirmLabel: string;
  cancelLabel: string;
  onConfirm: () => Promise<unknown>;
  /** Called when the customer confirms or cancels. */
  onClose: () => void;
}

/** Asks for confirmation, then shows a loader until `onConfirm` resolves. */
export function ConfirmDialog(props: ConfirmDialogProps) {
  const { visible, title, message, confirmLabel, cancelLabel, onConfirm, onClose } = props;
  const [isBusy, confirm] = useAsyncAction(onConfirm);
  return (
    <>
      <AlertModal
        visible={visible}
        header={title}
        description={message}
        mainButton={{ enabled: true, label: confirmLabel }}
        mainButtonPress={() => {
          onClose();
          confirm();
        }}
        cancelButton={{ enabled: true, label: cancelLabel }}
        onClose={onClose}
      />
      <LoaderModal visible={isBusy} showLoader />
    </>
  );
}
