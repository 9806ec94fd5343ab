import { useAsyncAction } from '#/core/useAsyncAction';

import { LoaderModal } from '../loaders/LoaderModal';
import { AlertModal } from './AlertModal';

interface ConfirmDialogProps {
  visible: boolean;
  title: string;
  question: string;
  confirmLabel: string;
  cancelLabel: string;
  onConfirm: () => Promise<unknown>;
  /** The shopper has answered, one way or the other. */
  onClose: () => void;
}

/** Asks before something is done that cannot be undone, and covers the screen until it is done. */
export function ConfirmDialog(props: ConfirmDialogProps) {
  const { visible, title, question, confirmLabel, cancelLabel, onConfirm, onClose } = props;
  const [isBusy, confirm] = useAsyncAction(onConfirm);
  return (
    <>
      <AlertModal
        visible={visible}
        header={title}
        description={question}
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
