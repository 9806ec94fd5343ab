import type { NavigationContainerRefWithCurrent, NavigationState } from '@react-navigation/native';
import { useEffect } from 'react';

import type { RootStackRoutes } from '#/core/routes';
import { handleBackPress, openLayers } from '#/platform/overlay/layers';
import { randomId } from '#/platform/random/randomId';

import type { OpenRoute } from './types';
import { getCurrentUrl, getDepth, getRoutes, getUrl } from './url';

/** The state of a browser history entry. Every screen has its own one. */
interface Entry {
  id: string;
  /** Position in the browser history. */
  index: number;
  /** The entries of the open screens, up to this one. Still known after a reload. */
  stack: { index: number; depth: number }[];
  /**
   * True for an additional entry above the screen’s own one, so that going back closes an overlay. It stays when
   * the overlay closes: the next screen replaces it, and going back skips it.
   */
  isOverlay?: boolean;
}

interface OpenedScreen {
  state: NavigationState;
  /** Number of iframes in the document before the screen opened. */
  iframesBelow: number;
  /** Whether an iframe has opened another page. Browsers add an entry for each one. */
  hasFramePages: boolean;
}

type Container = NavigationContainerRefWithCurrent<RootStackRoutes>;

/** Loaders that close immediately don’t need an entry. */
const OVERLAY_DELAY_MS = 300;

/** Browsers ignore traversals that aren’t possible. */
const TRAVERSAL_TIMEOUT_MS = 3000;

/**
 * Keeps the URL and the browser history in sync with the open screens and overlays. React Navigation’s own
 * integration has no entries for overlays, and loses track if pages in an iframe add theirs.
 */
export const useBrowserHistory = (container: Container) =>
  useEffect(() => syncHistory(container), [container]);

function syncHistory(container: Container) {
  const { history } = window;
  const screens = new Map<string, OpenedScreen>();
  let entry: Entry | null = history.state;
  let hasOverlay = false;
  let overlayTimer: ReturnType<typeof setTimeout> | undefined;
  /** Set until the browser has finished a traversal that the app has started. */
  let traversalTimer: ReturnType<typeof setTimeout> | undefined;

  /** Brings the history closer to what is open. Runs again after each traversal. */
  function update() {
    const state = container.getRootState();
    if (traversalTimer || !state || isStarting(state)) return;
    const depth = getDepth(getOpenRoutes(state));
    const screen = entry && screens.get(entry.id);
    if (!entry || screen?.state.key !== state.key) {
      // The first screen after loading the page, or a new stack.
      const {
        id = randomId(),
        index = history.length - 1,
        stack = [{ index, depth }],
      } = entry ?? {};
      return write({ ...entry, id, index, stack: setDepth(stack, depth) }, state);
    }

    const { stack, isOverlay } = entry;
    const below = findEntryBelow(stack, depth);
    if (below) return goTo(below);

    // The entries of a removed iframe lead nowhere. Goes below them, and adds the current screen again.
    const hasRemovedIframe = screen.hasFramePages && window.length <= screen.iframesBelow;
    const previous = stack.at(-2);
    if (hasRemovedIframe && previous) return goTo(previous);

    if (depth > stack.at(-1)!.depth) {
      const index = isOverlay ? entry.index : addEntry(entry);
      write({ id: randomId(), index, stack: [...stack, { index, depth }] }, state);
    } else if (screen.state !== state || getUrl(getOpenRoutes(state)) !== getCurrentUrl()) {
      write({ ...entry, stack: setDepth(stack, depth) }, state);
    }

    if (hasOverlay && !entry.isOverlay)
      write({ ...entry, index: addEntry(entry), isOverlay: true }, state);
  }

  function write(next: Entry, state: NavigationState) {
    history.replaceState(next, '', getUrl(getOpenRoutes(state)));
    entry = next;
    const screen = screens.get(next.id) ?? { iframesBelow: window.length, hasFramePages: false };
    screens.set(next.id, { ...screen, state });
  }

  /** Adds a copy of the current entry, which `write` replaces, and returns its index. */
  function addEntry({ id, index }: Entry): number {
    history.pushState(entry, '');
    // Browsers limit the length of the history. If it’s full, `update` gets there in several steps.
    return screens.get(id)?.hasFramePages ? Math.max(history.length - 1, index + 1) : index + 1;
  }

  function goTo({ index }: { index: number }) {
    if (!entry) return;
    // The current position is unknown after an iframe has opened pages, until an entry is added.
    const { hasFramePages } = screens.get(entry.id) ?? {};
    go(index - (hasFramePages ? addEntry(entry) : entry.index));
  }

  function go(steps: number) {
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

  function updateOverlay() {
    clearTimeout(overlayTimer);
    overlayTimer = setTimeout(() => {
      hasOverlay = openLayers.get().length > 0;
      update();
    }, OVERLAY_DELAY_MS);
  }

  function handlePopState() {
    const previous = entry;
    entry = history.state;
    if (traversalTimer) return finishTraversal();

    const isSameScreen = entry?.id === previous?.id;
    const stepsBack = (previous?.index ?? 0) - (entry?.index ?? 0);
    if (stepsBack > 0 && handleBackPress()) {
      // Without an entry of its own, the overlay’s screen has to be returned to.
      if (!isSameScreen) go(stepsBack);
      updateOverlay();
    } else if (!isSameScreen) openEntry();
    else if (stepsBack > 0) history.back();
  }

  /** Opens the screens of the current entry. */
  function openEntry() {
    const state = container.getRootState();
    if (!state || isStarting(state)) return;
    const screen = entry && screens.get(entry.id);
    container.resetRoot(
      screen ? restoreState(screen.state, state) : { routes: getRoutes(getCurrentUrl()) },
    );
  }

  const loadedFrames = new WeakSet<EventTarget>();
  function handleLoad({ target }: Event) {
    if (!(target instanceof HTMLIFrameElement)) return;
    const screen = entry && screens.get(entry.id);
    if (screen && loadedFrames.has(target)) screen.hasFramePages = true;
    loadedFrames.add(target);
  }

  update();
  const unsubscribers = [
    container.addListener('state', update),
    openLayers.subscribe(updateOverlay),
  ];
  window.addEventListener('popstate', handlePopState);
  document.addEventListener('load', handleLoad, true);
  return () => {
    window.removeEventListener('popstate', handlePopState);
    document.removeEventListener('load', handleLoad, true);
    for (const unsubscribe of unsubscribers) unsubscribe();
  };
}

const getOpenRoutes = ({ routes, index }: NavigationState) =>
  routes.slice(0, index + 1) as OpenRoute[];

/** These screens don’t change the URL, because it determines what opens after them. */
const isStarting = ({ routes, index }: NavigationState) =>
  ['SPLASH_SCREEN', 'ChooseCountry'].includes(routes[index]?.name ?? '');

const setDepth = (stack: Entry['stack'], depth: number) =>
  stack.map((each, position) => (position === stack.length - 1 ? { ...each, depth } : each));

/** The closest entry below the top one with as many open screens, if screens were closed. */
function findEntryBelow(stack: Entry['stack'], depth: number) {
  const lower = stack.findLastIndex((each) => each.depth <= depth);
  const target = stack[lower]?.depth === depth ? lower : lower + 1;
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
