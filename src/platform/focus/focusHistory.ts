import { showFocusRing, hideFocusRing } from './focusRing';

/** Screens and overlays: each has a place where the focus was last. */
const pages = 'main, dialog';

const focusable = 'button, a[href], input, textarea, [tabindex="0"]';

/** Something in a page, and where it stands: it may be gone, replaced or locked by now. */
interface Spot {
  part: Element;
  before: Element | null;
  around: Element | null;
}

/** Of each page, what had the focus last and all that it stands in. */
const places = new WeakMap<Element, Spot[]>();

/** What had the focus last, and all that it stands in. */
let path: Element[] = [];

/** Whether the focus was moved by a key and not by a finger. */
let isByKey = false;

window.addEventListener('keydown', ({ key }) => (isByKey ||= /^(Tab|Arrow)/.test(key)), true);
for (const sign of ['pointerdown', 'wheel']) {
  const forget = () => {
    isByKey = false;
    hideFocusRing();
  };
  window.addEventListener(sign, forget, { capture: true, passive: true });
}
document.addEventListener('focusin', ({ target }) => {
  const element = target as Element;
  path = pathOf(element);
  if (isPage(element)) {
    places.delete(element);
    return;
  }
  const isField = element.matches('input, textarea');
  const end = path.findIndex(isPage);
  const page = path[end];
  if (isByKey) {
    showWhole(element);
    // What is typed in stands in a box of its own.
    showFocusRing((isField && element.parentElement) || element, goOnNearby);
  }
  // Back in a field that a finger has touched, a phone would open its keyboard.
  if (page) places.set(page, isField && !isByKey ? [] : path.slice(0, end).map(spotOf));
});

const spotOf = (part: Element): Spot => ({
  part,
  before: part.previousElementSibling,
  around: part.parentElement,
});

/** It, what stands in its place now, and what stands before that. */
const nearestTo = ({ part, before, around }: Spot) =>
  [part, before ? before.nextElementSibling : around?.firstElementChild, before].filter(
    (each) => each?.isConnected,
  ) as Element[];

/** What is locked while it works takes the focus again when it is done. */
const LOCKED_FOR = 500;

/** Finds a place for a focus that was lost, because a press took away or locked what had it. */
function goOnNearby() {
  setTimeout(() => {
    if (document.activeElement === document.body) enterTop();
  }, LOCKED_FOR);
}

function pathOf(element: Element | null): Element[] {
  return element ? [element, ...pathOf(element.parentElement)] : [];
}

const isPage = (element: Element) => element.matches(pages);

/** Puts the focus on an element. What is hidden or locked refuses it. */
function takesFocus(element: Element) {
  (element as HTMLElement).focus({ preventScroll: true });
  return document.activeElement === element;
}

/** Goes on where the focus was in a page, or as near as it can be, or at its start. */
const enter = (page: Element) =>
  [...(places.get(page) ?? []).flatMap(nearestTo), page].some((part) =>
    [part, ...part.querySelectorAll(focusable)].some(takesFocus),
  );

/**
 * Puts the focus on the heading of a part of a page, from where screen readers read on, or else on the
 * first thing in it.
 */
export function focusSection(part: HTMLElement) {
  const heading = part.querySelector<HTMLElement>('h1, h2');
  if (!heading && [...part.querySelectorAll(focusable)].some(takesFocus)) return;
  const start = heading ?? part;
  start.tabIndex = -1;
  takesFocus(start);
}

/** Puts the focus on the first thing that follows an element. */
export function focusFirstAfter(element: Element) {
  const follows = (other: Element) =>
    element.compareDocumentPosition(other) === Node.DOCUMENT_POSITION_FOLLOWING;
  [...document.querySelectorAll(focusable)].filter(follows).some(takesFocus);
}

/** Browsers are content when a sliver is in view of what a key has reached. */
function showWhole(element: Element) {
  for (const scroller of pathOf(element.parentElement)) {
    const { overflowX, overflowY } = getComputedStyle(scroller);
    const part = element.getBoundingClientRect();
    const frame = scroller.getBoundingClientRect();
    const left = overflowX === 'auto' ? beyond(part.left, part.right, frame.left, frame.right) : 0;
    const top = overflowY === 'auto' ? beyond(part.top, part.bottom, ...openIn(scroller, part)) : 0;
    if (left || top) scroller.scrollBy({ left, top, behavior: 'instant' });
  }
}

/** Where a part of a scroller is seen: between what lies over its head and over its foot. */
function openIn(scroller: Element, { left, right }: DOMRect): [start: number, end: number] {
  const { top, bottom } = scroller.getBoundingClientRect();
  const middle = (top + bottom) / 2;
  const covers = coversOf(scroller).filter((cover) => cover.right > left && cover.left < right);
  return [
    Math.max(top, ...covers.flatMap((cover) => (cover.bottom < middle ? cover.bottom : []))),
    Math.min(bottom, ...covers.flatMap((cover) => (cover.top > middle ? cover.top : []))),
  ];
}

/** What may lie over a scroller and does not move along, such as bars and toasts. */
const coversOf = (scroller: Element) =>
  pathOf(scroller)
    .flatMap((part) => [...(part.parentElement?.children ?? [])].filter((each) => each !== part))
    .flatMap(boxesOnTop);

/** Those that take presses; what lets them through has no box of its own. */
function boxesOnTop(part: Element): DOMRect[] {
  if (getComputedStyle(part).pointerEvents === 'none')
    return [...part.children].flatMap(boxesOnTop);
  const box = part.getBoundingClientRect();
  const [x, y] = [(box.left + box.right) / 2, (box.top + box.bottom) / 2];
  return part.contains(document.elementFromPoint(x, y)) ? [box] : [];
}

/** How far something reaches over the end of a frame, or over its start; its own start is to be seen. */
function beyond(from: number, to: number, start: number, end: number) {
  if (to > end) return Math.min(to - end, from - start);
  return Math.min(0, from - start);
}

let screenInFront: Element | undefined;

/** Those that are open; the latest lies on top, and nothing beside it takes the focus. */
const overlays: Element[] = [];

function enterTop() {
  const page = overlays.at(-1) ?? screenInFront;
  if (page) enter(page);
}

/** Takes the focus along to a screen, unless nobody has gone anywhere yet. */
export function focusScreen(screen: Element, onArrival: () => void) {
  screenInFront = screen;
  // Only when it can be seen: finding what takes the focus has the browser measure the page.
  requestAnimationFrame(() =>
    setTimeout(() => {
      if (screen !== screenInFront || path.length === 0) return;
      if (!screen.contains(document.activeElement)) enter(screen);
      onArrival();
    }),
  );
}

/**
 * Told of each overlay that opens. Call the result when it closes: it puts the focus where it was in what
 * lies below, or as near as it can be.
 */
export function saveFocus(overlay: Element) {
  overlays.push(overlay);
  return () => {
    overlays.splice(overlays.indexOf(overlay), 1);
    const now = document.activeElement;
    if (!now || now === document.body || overlay.contains(now)) enterTop();
  };
}
