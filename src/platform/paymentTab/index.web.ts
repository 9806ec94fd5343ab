import { randomId } from '#/platform/random/randomId';

import type { PaymentTab } from './types';

export type { PaymentTab } from './types';

/** The history entry from which the customer has left for a payment page. */
interface Departure {
  url: string;
  entry: Entry;
}

/** Its state, which the navigation has set: its position in the history, and the entries up to it. */
interface Entry {
  id: string;
  index: number;
  stack: object[];
}

/** The ID of the last payment page that this tab has opened. */
const OPENED_KEY = 'openedPaymentPage';
/** The ID of the last one that it has returned from. */
const RETURNED_KEY = 'returnedPaymentPage';
const DEPARTURE_KEY = 'paymentDeparture';

/** In local storage, because a page that the browser has kept sees an outdated session storage. */
const getReturnKey = () => `paymentResult ${sessionStorage[OPENED_KEY]}`;

const departure: Departure | null = JSON.parse(sessionStorage.getItem(DEPARTURE_KEY) ?? 'null');

const isAtDeparture = !!departure && window.history.state?.id === departure.entry.id;

/** Providers return to these URLs. Restored and reloaded pages of the app have a state. */
const isProviderReturn =
  !window.history.state &&
  /^\/order\/(success|failure)\b|^\/checkout\?.*\bdo=restore\b|[?&]status=(success|failure)\b/.test(
    window.location.pathname + window.location.search,
  );

const isReturning = isAtDeparture || isProviderReturn;

const handleReturn = () => (sessionStorage[RETURNED_KEY] = sessionStorage[OPENED_KEY] ?? '');
if (isReturning) handleReturn();

let returnUrl = isProviderReturn ? new URL(window.location.href) : undefined;

/** Browsers keep about as many entries. From then on, positions in the history are unknown. */
const MAX_HISTORY_LENGTH = 50;

/** Gives up on a payment page that doesn’t load. */
const LOAD_TIMEOUT_MS = 60_000;

/** Browsers ignore some traversals. */
const TRAVERSAL_TIMEOUT_MS = 3000;

/**
 * Returns from the provider to the history entry of the checkout, so that the back button never leads to the
 * payment page. Returns false if there’s nothing to return to, for example in another browser.
 */
export function returnToCheckout(): boolean {
  if (!departure || !returnUrl) return false;
  const { history } = window;
  const steps = history.length - 1 - departure.entry.index;
  if (history.length >= MAX_HISTORY_LENGTH || steps <= 0) {
    finishReturn();
    // The entries below belong to the provider now.
    const entry = { ...departure.entry, stack: departure.entry.stack.slice(-1) };
    history.replaceState(entry, '', departure.url);
    return false;
  }
  // The token gives access to the order, and isn’t needed here.
  returnUrl.searchParams.delete('token');
  localStorage.setItem(getReturnKey(), returnUrl.href);
  history.go(-steps);
  return true;
}

const finishReturn = () => sessionStorage.removeItem(DEPARTURE_KEY);

const waitForPopState = () =>
  new Promise<void>((resolve) => {
    window.addEventListener('popstate', () => resolve(), { once: true });
  });

export const paymentTab: PaymentTab | undefined = {
  get returnedPageId() {
    return sessionStorage[RETURNED_KEY];
  },
  createPageId: () => (sessionStorage[OPENED_KEY] = randomId()),

  isReturning,
  finishReturn,

  open(url) {
    const nextDeparture: Departure = { url: window.location.href, entry: window.history.state };
    sessionStorage.setItem(DEPARTURE_KEY, JSON.stringify(nextDeparture));
    window.location.assign(url);
    const restart = () => {
      handleReturn();
      window.location.reload();
    };
    const timer = setTimeout(restart, LOAD_TIMEOUT_MS);
    window.addEventListener('pagehide', () => clearTimeout(timer), { once: true });
    // The back button cancels the navigation to the payment page.
    window.addEventListener('popstate', restart, { once: true });
    return new Promise(() => {});
  },

  async keepHistoryEntry(loadPage) {
    const { history } = window;
    // The iframe changes this copy of the entry, and may add others.
    history.pushState(history.state, '');
    const { length } = history;
    const hasGoneBack = waitForPopState().then(() => 'cancelled' as const);
    const result = await Promise.race([loadPage(), hasGoneBack]);
    if (result !== 'cancelled') {
      history.go(length - history.length - 1);
      const timeout = new Promise((resolve) => setTimeout(resolve, TRAVERSAL_TIMEOUT_MS));
      await Promise.race([hasGoneBack, timeout]);
    }
    return result;
  },

  takeReturnUrl() {
    const savedUrl = localStorage.getItem(getReturnKey());
    localStorage.removeItem(getReturnKey());
    const url = returnUrl ?? (savedUrl === null ? undefined : new URL(savedUrl));
    returnUrl = undefined;
    return url;
  },
};
