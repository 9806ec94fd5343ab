import { NO_ACTIVE_CART } from '#/core/constants/errors';

export interface SessionRules {
  signOut: () => void;
  clearCart: () => void;
}

let rules: SessionRules | undefined;

/** Called once at start: what the app does when a service no longer knows the customer or cart. */
export function registerSessionRules(sessionRules: SessionRules) {
  rules = sessionRules;
}

export function applySessionRules(failure: unknown) {
  const { message, isCurrentSession } = failure as {
    message?: unknown;
    /** Told by failures of the service clients: an answer may outlive the session that asked. */
    isCurrentSession?: () => boolean;
  };
  if (typeof message !== 'string' || isCurrentSession?.() === false) return;

  if (message.includes('Unauthorized')) rules?.signOut();
  if (message.includes(NO_ACTIVE_CART)) rules?.clearCart();
}
