import { getGenericErrorText, toUserMessage } from '#/core/constants/errors';
import { store } from '#/core/store';
import { haptics } from '#/platform/haptics';
import { toast, type ToastPlacement } from '#/platform/toast';

import { logError } from './log';

/** A plain toast of the host's own kinds. */
export function showToast({
  message = '',
  type = 'error',
  ...placement
}: { message?: string; type?: 'error' | 'success' | 'info' } & ToastPlacement) {
  toast.show({ type, text1: message, visibilityTime: 1500, ...placement });
}

/** Without words it says that something went wrong. */
export function errorToast(message?: string | null) {
  const { language } = store.getState().auth;
  generalToast(message ? toUserMessage(message, language) : getGenericErrorText(language), false);
}

export function successToast(message: string, placement?: ToastPlacement) {
  generalToast(message, true, placement);
}

/** What the shopper did not ask for, and until when they read of it. */
let news = { text: '', until: 0 };

function withNews(message: string): string {
  const unread = Date.now() < news.until ? news.text.split('\n') : [];
  return [...new Set([...unread, message])].join('\n');
}

/**
 * Tells of something that the shopper did not ask for. Nothing covers it: a success is left out, and
 * what else there is to tell stands below.
 */
export function warningToast(message: string) {
  const visibilityTime = 6000;
  const text = withNews(message);
  news = { text, until: Date.now() + visibilityTime };
  toast.show({ type: 'error', text1: text, position: 'top', visibilityTime });
}

/** A toast that can also be felt. */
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
  if (success && Date.now() < news.until) return;
  const props = { message: withNews(message), success };
  news.until = 0;
  toast.show({ type: 'general_toast', position: 'top', ...placement, props });
}
