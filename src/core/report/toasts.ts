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
  isShowingError = type === 'error';
  toast.show({ type, text1: message, visibilityTime: 1500, ...placement });
}

/** Whether the last toast reported a failed action. */
let isShowingError = false;

/** Hides the error of an earlier attempt. Warnings stay, because the user hasn’t caused them. */
export function dismissErrorToast() {
  if (isShowingError) toast.hide();
  isShowingError = false;
}

/** Defaults to a generic error message. */
export function errorToast(message?: string | null) {
  const { language } = store.getState().auth;
  generalToast(message ? toUserMessage(message, language) : getGenericErrorText(language), false);
}

export function successToast(message: string, placement?: ToastPlacement) {
  generalToast(message, true, placement);
}

/** The warnings on screen, and when they disappear. */
let warnings = { text: '', until: 0 };

function addToWarnings(message: string): string {
  const visible = Date.now() < warnings.until ? warnings.text.split('\n') : [];
  return [...new Set([...visible, message])].join('\n');
}

/**
 * Shows a message that the user didn’t trigger, such as a removed gift. While it’s visible, success
 * toasts are skipped, and other messages are added below.
 */
export function warningToast(message: string) {
  const visibilityTime = 6000;
  const text = addToWarnings(message);
  warnings = { text, until: Date.now() + visibilityTime };
  isShowingError = false;
  toast.show({ type: 'error', text1: text, position: 'top', visibilityTime });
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
  if (success && Date.now() < warnings.until) return;
  const props = { message: addToWarnings(message), success };
  isShowingError = !success && Date.now() >= warnings.until;
  warnings.until = 0;
  toast.show({ type: 'general_toast', position: 'top', ...placement, props });
}
