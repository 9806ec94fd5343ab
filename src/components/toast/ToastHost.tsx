import { useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Toast from 'react-native-toast-message';

import { Notice } from '#/platform/overlay';
import { toast, type ToastRequest } from '#/platform/toast';

import { PaymentDeclinedToast } from './PaymentDeclinedToast';
import { VelmoraToast } from './VelmoraToast';

/** Shows the app's toasts above everything else, one at a time. */
export function ToastHost() {
  const [request, setRequest] = useState<ToastRequest>();
  const { top } = useSafeAreaInsets();

  useEffect(
    () =>
      toast.showIn({
        show(next) {
          setRequest(next);
          const { position, visibilityTime, autoHide } = next;
          // This banner keeps its own distance from the top.
          const topOffset = next.type === 'payment_failed_toast' ? 0 : top + 10;
          Toast.show({ type: 'body', position, visibilityTime, autoHide, topOffset });
        },
        hide: () => Toast.hide(),
      }),
    [top],
  );
  return (
    <Notice latest={request}>
      <Toast config={{ body: () => request && <ToastBody {...request} /> }} />
    </Notice>
  );
}

function ToastBody(request: ToastRequest) {
  switch (request.type) {
    case 'general_toast':
      return <VelmoraToast {...request.props} />;
    case 'payment_failed_toast':
      return <PaymentDeclinedToast {...request.props} />;
    default:
      return <VelmoraToast message={request.text1} success={request.type !== 'error'} />;
  }
}
