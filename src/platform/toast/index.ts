import type { ReactElement } from 'react';

export interface ToastPlacement {
  position?: 'top' | 'bottom';
  /** In milliseconds. */
  visibilityTime?: number;
  /** If false, the toast stays until `hide` is called. */
  autoHide?: boolean;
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

/** Renders the toasts. */
export interface ToastHost {
  show(request: ToastRequest): void;
  hide(): void;
}

let host: ToastHost | undefined;

export const toast = {
  show: (request: ToastRequest) => host?.show(request),
  hide: () => host?.hide(),

  registerHost(newHost: ToastHost) {
    host = newHost;
    return () => {
      if (host === newHost) host = undefined;
    };
  },
};
