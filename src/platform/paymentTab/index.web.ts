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
  index: number;
  stack: object[];
}

const TAB_KEY = 'paymentTab';
const DEPARTURE_KEY = 'paymentDeparture';

const id = (sessionStorage[TAB_KEY] ??= randomId());
/** In local storage, because a page that the browser has kept sees an outdated session storage. */
const RESULT_KEY = `paymentResult ${id}`;

const departure: Departure | null = JSON.parse(sessionStorage.getItem(DEPARTURE_KEY) ?? 'null');

/** Providers return to these URLs. Restored and reloaded pages of the app have a state. */
const isProviderReturn =
  !window.history.state &&
  /^\/(order\/(success|failure)|checkout)\b|[?&]status=(success|failure)\b/.test(
    window.location.pathname + window.location.search,
  );

// The page that `returnToCheckout` goes back to still needs it.
if (!isProviderReturn) sessionStorage.removeItem(DEPARTURE_KEY);

let result = isProviderReturn ? new URLSearchParams(window.location.search) : undefined;

/** Browsers keep about as many entries. From then on, positions in the history are unknown. */
const MAX_HISTORY_LENGTH = 50;

/** Gives up on a payment page that doesn’t load. */
const LOAD_TIMEOUT_MS = 60_000;

/**
 * Returns from the provider to the history entry of the checkout, so that the back button never leads to the
 * payment page. Returns false if there’s nothing to return to, for example in another browser.
 */
export function returnToCheckout(): boolean {
  if (!isProviderReturn || !departure || !result) return false;
  const { history } = window;
  const steps = history.length - 1 - departure.entry.index;
  if (history.length >= MAX_HISTORY_LENGTH || steps <= 0) {
    sessionStorage.removeItem(DEPARTURE_KEY);
    // The entries below belong to the provider now.
    const entry = { ...departure.entry, stack: departure.entry.stack.slice(-1) };
    history.replaceState(entry, '', departure.url);
    return false;
  }
  // The token gives access to the order, and isn’t needed here.
  result.delete('token');
  localStorage.setItem(RESULT_KEY, result.toString());
  history.go(-steps);
  return true;
}

/** Goes back in the history without changing the screen. */
const goBackSilently = () =>
  new Promise<void>((resolve) => {
    const handlePopState = (event: PopStateEvent) => {
      event.stopImmediatePropagation();
      resolve();
    };
    window.addEventListener('popstate', handlePopState, { capture: true, once: true });
    window.history.back();
  });

export const paymentTab: PaymentTab | undefined = {
  id,
  isReturning: !!departure || isProviderReturn,

  open(url) {
    const nextDeparture: Departure = { url: window.location.href, entry: window.history.state };
    sessionStorage.setItem(DEPARTURE_KEY, JSON.stringify(nextDeparture));
    window.location.assign(url);
    const restart = () => window.location.reload();
    const timer = setTimeout(restart, LOAD_TIMEOUT_MS);
    window.addEventListener('pagehide', () => clearTimeout(timer), { once: true });
    // The back button cancels the navigation to the payment page.
    window.addEventListener('popstate', restart, { once: true });
    return new Promise(() => {});
  },

  async keepHistoryEntry(loadPage) {
    const { history } = window;
    // The iframe changes this copy of the entry.
    history.pushState({ ...history.state, isCopy: true }, '');
    try {
      return await loadPage();
    } finally {
      if (history.state?.isCopy) await goBackSilently();
    }
  },

  takeResult() {
    const query = localStorage.getItem(RESULT_KEY);
    localStorage.removeItem(RESULT_KEY);
    const current = result ?? (query === null ? undefined : new URLSearchParams(query));
    result = undefined;
    return current;
  },
};
