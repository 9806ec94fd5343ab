import type { ReactElement } from 'react';

export interface ToastPlacement {
  position?: 'top' | 'bottom';
  /** Milliseconds. */
  visibilityTime?: number;
  /** False keeps the toast until it is hidden. */
  autoHide?: boolean;
  /** As long as it shows, no success takes its place. */
  mustBeRead?: boolean;
}

export type ToastRequest = ToastPlacement &
  (
    | { type: 'error' | 'success' | 'info'; text1: string }
    | { type: 'general_toast'; props: { message: string; success: boolean } }
    | {
        type: 'payment_failed_toast';
        props: {
          header?: string;
          description?: string;
          mainIcon?: ReactElement;
          onClose?: () => void;
        };
      }
  );

/** What draws the toasts. */
export interface ToastHost {
  show(request: ToastRequest): void;
  hide(): void;
}

let host: ToastHost | undefined;
let readUntil = 0;

const isSuccess = (request: ToastRequest) =>
  request.type === 'general_toast' ? request.props.success : request.type === 'success';

export const toast = {
  show(request: ToastRequest) {
    if (isSuccess(request) && Date.now() < readUntil) return;
    readUntil = request.mustBeRead ? Date.now() + (request.visibilityTime ?? 0) : 0;
    host?.show(request);
  },
  hide() {
    readUntil = 0;
    host?.hide();
  },

  /** Called by the one host, which is drawn above everything else. */
  showIn(newHost: ToastHost) {
    host = newHost;
    return () => {
      if (host === newHost) host = undefined;
    };
  },
};
