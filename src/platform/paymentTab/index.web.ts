import { isPaymentReturn } from '#/platform/links/paymentReturn';

import type { PaymentTab } from './types';

export type { PaymentTab } from './types';

/** The payment page that this tab has left for, and the history entry to return to. */
interface Departure {
  paymentId?: string;
  url: string;
  entry: Entry;
  /** The customer has gone back from the payment page. The forward button still leads there. */
  hasGoneBack?: boolean;
}

/** Its state, which the navigation has set: its position in the history, and the entries up to it. */
interface Entry {
  id: string;
  index: number;
  stack: object[];
}

const DEPARTURE_KEY = 'paymentDeparture';
const departure: Departure | null = JSON.parse(sessionStorage.getItem(DEPARTURE_KEY) ?? 'null');

const isAtDeparture = !!departure && window.history.state?.id === departure.entry.id;

/** Restored and reloaded pages of the app have a state. */
const isProviderReturn = !window.history.state && isPaymentReturn(window.location.href);

const [page] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];

/**
 * The provider has redirected because the customer reloaded its page, or went back to it. The history may continue
 * after this entry, and the order may already be paid.
 */
const isReopened = isProviderReturn && page?.type !== 'navigate';

/**
 * The URL that the provider has returned to, until the browser is back at the departure. In local storage, because a
 * page that the browser has kept sees an outdated session storage.
 */
const RETURN_KEY = `paymentReturn ${departure?.paymentId}`;

const getReturnUrl = () =>
  isProviderReturn ? window.location.href : (localStorage.getItem(RETURN_KEY) ?? undefined);

let paymentReturn =
  isAtDeparture || isProviderReturn
    ? {
        paymentId: departure?.paymentId,
        url: getReturnUrl(),
        isReopened: isReopened || departure?.hasGoneBack,
      }
    : undefined;

if (isAtDeparture && !paymentReturn?.url) saveDeparture({ ...departure, hasGoneBack: true });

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
  if (!departure || !isProviderReturn) return false;
  const { history } = window;
  const steps = history.length - 1 - departure.entry.index;
  if (history.length >= MAX_HISTORY_LENGTH || steps <= 0 || isReopened) {
    forgetPaymentPage();
    // The entries below belong to the provider now.
    const entry = { ...departure.entry, stack: departure.entry.stack.slice(-1) };
    history.replaceState(entry, '', departure.url);
    return false;
  }
  const returnUrl = new URL(window.location.href);
  // The token gives access to the order, and isn’t needed here. Its name may identify a successful payment.
  if (returnUrl.searchParams.has('token')) returnUrl.searchParams.set('token', '');
  localStorage.setItem(RETURN_KEY, returnUrl.href);
  history.go(-steps);
  return true;
}

function saveDeparture(next: Departure) {
  sessionStorage.setItem(DEPARTURE_KEY, JSON.stringify(next));
}

const forgetPaymentPage = () => sessionStorage.removeItem(DEPARTURE_KEY);

const waitForPopState = () =>
  new Promise<void>((resolve) => {
    window.addEventListener('popstate', () => resolve(), { once: true });
  });

export const paymentTab: PaymentTab | undefined = {
  open(url, paymentId) {
    const { location, history } = window;
    saveDeparture({ paymentId, url: location.href, entry: history.state });
    location.assign(url);
    const restart = () => location.reload();
    const timer = setTimeout(restart, LOAD_TIMEOUT_MS);
    window.addEventListener('pagehide', () => clearTimeout(timer), { once: true });
    // The back button cancels the navigation to the payment page.
    window.addEventListener('popstate', restart, { once: true });
    return new Promise(() => {});
  },

  get paymentReturn() {
    return paymentReturn;
  },
  clearReturn() {
    paymentReturn = undefined;
    localStorage.removeItem(RETURN_KEY);
  },
  forgetPaymentPage,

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
};
