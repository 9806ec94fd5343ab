import type { NavigationContainerRefWithCurrent, NavigationState } from '@react-navigation/native';
import { useEffect } from 'react';

import type { RootStackRoutes } from '#/core/routes';
import { handleBackPress } from '#/platform/overlay/layers';
import { paymentTab } from '#/platform/paymentTab';
import { randomId } from '#/platform/random/randomId';

import { saveRoutes } from './savedRoutes';
import type { OpenRoute } from './types';
import { getDepth, getRestorableRoutes, getRoutes, getUrl } from './url';

/** The state of a browser history entry. */
interface Entry {
  id: string;
  /** Position in the browser history. */
  index: number;
  /** The entries up to this one, with the number of open screens. Still known after a reload. */
  stack: { index: number; depth: number }[];
}

type Container = NavigationContainerRefWithCurrent<RootStackRoutes>;

/** Browsers ignore traversals that aren’t possible. */
const TRAVERSAL_TIMEOUT_MS = 3000;

/**
 * Keeps the URL and the browser history in sync with the open screens.
 *
 * Browsers skip history entries that were added without a tap, and Back would leave the website. So a screen that
 * opens automatically shares the entry of the screen below. Overlays have no entries: going back closes them, and
 * returns to the entry. The first screen has two entries, so that this works there, too.
 */
export const useBrowserHistory = (container: Container) =>
  useEffect(() => syncHistory(container), [container]);

function syncHistory(container: Container) {
  const { history } = window;
  /** The screens of each entry, with all of their state. */
  const screens = new Map<string, NavigationState>();
  let entry: Entry | null = history.state;
  /** Whether there was a tap since the browser’s buttons were last used. */
  let hasTapped = false;
  /** Whether the browser’s forward button leads to a finished payment. */
  let isPaymentPageAhead = !!paymentTab?.paymentReturn;
  /** Set until the browser has finished a traversal that the app has started. */
  let traversalTimer: ReturnType<typeof setTimeout> | undefined;
  /** Where that traversal leads. Slow browsers may finish it after the timeout. */
  let targetIndex: number | undefined;

  /** Brings the history closer to the open screens. Runs again after each traversal. */
  function update() {
    const state = container.getRootState();
    if (traversalTimer || !state || isStarting(state)) return;
    const openRoutes = getOpenRoutes(state);
    const depth = getDepth(openRoutes);
    if (!entry) {
      const index = history.length - 1;
      write({ id: randomId(), index, stack: [{ index, depth }] }, state);
      if (hasTapped) addEntry(depth, state);
      return;
    }
    const below = findEntryBelow(entry.stack, depth);
    if (below) return go(below.index - entry.index);
    const top = entry.stack.at(-1)!;
    // The order confirmation replaces the checkout, whose cart is empty by then.
    const isConfirmation = openRoutes.at(-1)?.name === 'Thanks';
    if (depth > top.depth && hasTapped && !isConfirmation) addEntry(depth, state);
    else write({ ...entry, stack: [...entry.stack.slice(0, -1), { ...top, depth }] }, state);
  }

  function write(next: Entry, state: NavigationState) {
    const routes = getOpenRoutes(state);
    history.replaceState(next, '', getUrl(routes));
    saveRoutes(next, getRestorableRoutes(routes));
    entry = next;
    screens.set(next.id, state);
  }

  function addEntry(depth: number, state: NavigationState) {
    if (!entry) return;
    const index = entry.index + 1;
    history.pushState(entry, '');
    write({ id: randomId(), index, stack: [...entry.stack, { index, depth }] }, state);
  }

  function go(steps: number) {
    targetIndex = (entry?.index ?? 0) + steps;
    traversalTimer = setTimeout(() => {
      // Stays here, and doesn’t try it again.
      if (entry) entry = { ...entry, stack: entry.stack.slice(-1) };
      finishTraversal();
    }, TRAVERSAL_TIMEOUT_MS);
    history.go(steps);
  }

  function finishTraversal() {
    clearTimeout(traversalTimer);
    traversalTimer = undefined;
    update();
  }

  function handleTap() {
    hasTapped = true;
    const state = container.getRootState();
    if (!entry || !state || traversalTimer) return;
    if (entry.stack.length === 1) addEntry(entry.stack[0]!.depth, state);
    else if (isPaymentPageAhead) {
      // Adding an entry removes those of the payment page, so that the forward button doesn’t lead there.
      history.pushState(entry, '');
      go(-1);
    }
    // Otherwise, the payment page may still be loading.
    if (isPaymentPageAhead) paymentTab?.forgetPaymentPage();
    isPaymentPageAhead = false;
  }

  function handlePopState() {
    const previous = entry;
    entry = history.state;
    const isOwnTraversal = traversalTimer || (entry && entry.index === targetIndex);
    targetIndex = undefined;
    if (isOwnTraversal) return finishTraversal();
    // A copy of the entry, from which `paymentTab` returns.
    if (entry && entry.id === previous?.id) return;
    hasTapped = false;
    const stepsBack = (previous?.index ?? 0) - (entry?.index ?? 0);
    if (stepsBack > 0 && handleBackPress()) return go(stepsBack);
    const isFirstScreen = entry?.stack.length === 1 && previous?.stack.length === 2;
    if (stepsBack !== 1 || !isFirstScreen || previous.stack[1]!.depth > entry!.stack[0]!.depth) {
      openEntry();
    } else if (container.canGoBack()) {
      container.goBack();
      update();
    } else {
      setTimeout(() => history.back()); // Chromium may ignore it during this event.
      return;
    }
    // The first screen needs its second entry, which Firefox skips if the first tap has opened another screen.
    if (entry?.stack.length === 1 && (isFirstScreen || stepsBack > 1)) go(1);
  }

  /** Opens the screens of the current entry. */
  function openEntry() {
    const state = container.getRootState();
    if (!state || isStarting(state)) return;
    const saved = entry && screens.get(entry.id);
    container.resetRoot(saved ? restoreState(saved, state) : { routes: getRoutes() });
  }

  function handleKey({ key }: KeyboardEvent) {
    // Browsers don’t count this key as an interaction.
    if (key !== 'Escape') handleTap();
  }

  update();
  const unsubscribe = container.addListener('state', update);
  // Before the app handles the tap and opens a screen.
  window.addEventListener('click', handleTap, true);
  window.addEventListener('keydown', handleKey, true);
  window.addEventListener('popstate', handlePopState);
  return () => {
    window.removeEventListener('click', handleTap, true);
    window.removeEventListener('keydown', handleKey, true);
    window.removeEventListener('popstate', handlePopState);
    unsubscribe();
  };
}

const getOpenRoutes = ({ routes, index }: NavigationState) =>
  routes.slice(0, index + 1) as OpenRoute[];

/** These screens don’t change the URL, because it determines what opens after them. */
const isStarting = ({ routes: [bottom] }: NavigationState) =>
  ['SPLASH_SCREEN', 'ChooseCountry'].includes(bottom?.name ?? '');

/**
 * The closest entry below the top one with as many open screens, if screens were closed. Never the first one, which
 * is only there to go back to.
 */
function findEntryBelow(stack: Entry['stack'], depth: number) {
  const lower = stack.findLastIndex((each) => each.depth <= depth);
  const target = Math.max(1, stack[lower]?.depth === depth ? lower : lower + 1);
  return target < stack.length - 1 ? stack[target] : undefined;
}

/** Restores the open screens and tabs, but keeps params that have changed in the meantime. */
function restoreState<State extends NavigationState>(
  saved: State,
  current: NavigationState,
): State {
  const routes = saved.routes.map((route) => {
    const openRoute = current.routes.find(({ key }) => key === route.key);
    if (!openRoute) return route;
    const [savedTabs, tabs] = [route.state, openRoute.state] as (NavigationState | undefined)[];
    const state = savedTabs?.key && tabs ? restoreState(savedTabs, tabs) : tabs;
    return { ...route, params: openRoute.params, ...(state && { state }) };
  });
  return { ...saved, key: current.key, routes };
}
