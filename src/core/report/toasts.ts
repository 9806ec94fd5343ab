import { getGenericErrorText, toUserMessage } from '#/core/constants/errors';
import { store } from '#/core/store';
import { haptics } from '#/platform/haptics';
import { toast, type ToastPlacement } from '#/platform/toast';

import { logError } from './log';

export function showToast({
  message = '',
  type = 'error',
  ...placement
}: { message?: string; type?: 'error' | 'success' | 'info' } & ToastPlacement) {
  toast.show({ type, text1: message, visibilityTime: 1500, ...placement });
}

/** Defaults to a generic error message. */
export function errorToast(message?: string | null) {
  const { language } = store.getState().auth;
  generalToast(message ? toUserMessage(message, language) : getGenericErrorText(language), false);
}

export function successToast(message: string, placement?: ToastPlacement) {
  generalToast(message, true, placement);
}

/** Shows a message that the user didn’t trigger, such as items removed from the cart. */
export function warningToast(message: string) {
  toast.show({ type: 'error', text1: message, position: 'top', visibilityTime: 6000 });
}

/** Shows a toast with haptic feedback. */
export function showFeedbackToast({
  message,
  type,
}: {
  message?: string | null;
  type: 'success' | 'error';
}) {
  try {
    if (type === 'success') {
      haptics.trigger('notificationSuccess', vibrateFeedbackOptions);
      successToast(message ?? '');
    } else if (type === 'error') {
      haptics.trigger('notificationError', vibrateFeedbackOptions);
      errorToast(message);
    }
  } catch (error) {
    logError(error);
  }
}

export const vibrateFeedbackOptions = {
  enableVibrateFallback: true,
  ignoreAndroidSystemSettings: false,
};

function generalToast(message: string, success: boolean, placement?: ToastPlacement) {
  toast.show({
    type: 'general_toast',
    position: 'top',
    ...placement,
    props: { message, success },
  });
}
