import { showFocusRing, hideFocusRing } from './focusRing';

/** Screens and overlays, each of which remembers its last focus. */
const containerSelector = 'main, dialog';

const focusableSelector = 'button, a[href], input, textarea, [tabindex="0"]';

/** An element and its neighbours, in case it’s removed, replaced or disabled in the meantime. */
interface SavedElement {
  element: Element;
  previousSibling: Element | null;
  parent: Element | null;
}

/** The last focused element of each container, followed by its ancestors. */
const savedPaths = new WeakMap<Element, SavedElement[]>();

/** The last focused element and its ancestors. */
let focusPath: Element[] = [];

let isKeyboardNavigation = false;

function setKeyboardNavigation(isActive: boolean) {
  isKeyboardNavigation = isActive;
  document.documentElement.toggleAttribute('data-keyboard', isActive);
}

window.addEventListener(
  'keydown',
  ({ key }) => /^(Tab|Arrow)/.test(key) && setKeyboardNavigation(true),
  true,
);
for (const eventType of ['pointerdown', 'wheel']) {
  const handlePointer = () => {
    setKeyboardNavigation(false);
    hideFocusRing();
  };
  window.addEventListener(eventType, handlePointer, { capture: true, passive: true });
}
document.addEventListener('focusin', ({ target }) => {
  const element = target as Element;
  focusPath = getElementPath(element);
  if (isContainer(element)) {
    savedPaths.delete(element);
    return;
  }
  const isInput = element.matches('input, textarea');
  const end = focusPath.findIndex(isContainer);
  const container = focusPath[end];
  if (isKeyboardNavigation) {
    scrollIntoView(element);
    // A text input is outlined by its wrapper.
    showFocusRing((isInput && element.parentElement) || element, restoreLostFocus);
  }
  // Restoring the focus of an input that was tapped would open the on-screen keyboard.
  if (container)
    savedPaths.set(
      container,
      isInput && !isKeyboardNavigation ? [] : focusPath.slice(0, end).map(saveElement),
    );
});

const saveElement = (element: Element): SavedElement => ({
  element,
  previousSibling: element.previousElementSibling,
  parent: element.parentElement,
});

/** The element itself, its replacement or its previous sibling. */
const getFocusCandidates = ({ element, previousSibling, parent }: SavedElement) =>
  [
    element,
    previousSibling ? previousSibling.nextElementSibling : parent?.firstElementChild,
    previousSibling,
  ].filter((each) => each?.isConnected) as Element[];

/** Gives buttons that are disabled while loading the time to regain the focus themselves. */
const RESTORE_DELAY_MS = 500;

/** Called after the focused element was removed or disabled. */
function restoreLostFocus() {
  setTimeout(() => {
    if (document.activeElement === document.body) restoreTopFocus();
  }, RESTORE_DELAY_MS);
}

function getElementPath(element: Element | null): Element[] {
  return element ? [element, ...getElementPath(element.parentElement)] : [];
}

export const isContainer = (element: Element) => element.matches(containerSelector);

/** The element and its ancestors in the same screen or overlay. The page below a dialog doesn’t scroll with it. */
export function getPathInContainer(element: Element | null) {
  const path = getElementPath(element);
  const end = path.findIndex(isContainer);
  return end < 0 ? path : path.slice(0, end);
}

/** Returns false if the element is hidden or disabled. */
function tryFocus(element: Element) {
  (element as HTMLElement).focus({ preventScroll: true });
  return document.activeElement === element;
}

/** Focuses the container’s last focused element, the closest one to it, or the container itself. */
const restoreFocus = (container: Element) =>
  [...(savedPaths.get(container) ?? []).flatMap(getFocusCandidates), container].some((element) =>
    [element, ...element.querySelectorAll(focusableSelector)].some(tryFocus),
  );

/** Focuses the section’s heading, or its first focusable element if it has none. */
export function focusSection(section: HTMLElement) {
  const heading = section.querySelector<HTMLElement>('h1, h2');
  if (!heading && [...section.querySelectorAll(focusableSelector)].some(tryFocus)) return;
  const target = heading ?? section;
  target.tabIndex = -1;
  tryFocus(target);
}

/** Focuses the next control, or the next section if it has none, such as a footer with a disabled button. */
export function focusFirstAfter(element: Element) {
  const isAfter = (other: Element) =>
    element.compareDocumentPosition(other) === Node.DOCUMENT_POSITION_FOLLOWING;
  const hasFocused = [...document.querySelectorAll(focusableSelector)]
    .filter(isAfter)
    .some(tryFocus);
  if (!hasFocused && element.nextElementSibling)
    focusSection(element.nextElementSibling as HTMLElement);
}

/** By default, browsers don’t scroll if even a small part of the focused element is visible. */
function scrollIntoView(element: Element) {
  for (const scroller of getPathInContainer(element.parentElement)) {
    const { overflowX, overflowY } = getComputedStyle(scroller);
    const elementBox = element.getBoundingClientRect();
    const scrollerBox = scroller.getBoundingClientRect();
    const left =
      overflowX === 'auto'
        ? getScrollDistance(elementBox.left, elementBox.right, scrollerBox.left, scrollerBox.right)
        : 0;
    const top =
      overflowY === 'auto'
        ? getScrollDistance(
            elementBox.top,
            elementBox.bottom,
            ...getVisibleRange(scroller, elementBox),
          )
        : 0;
    if (left || top) scroller.scrollBy({ left, top, behavior: 'instant' });
  }
}

/** The vertical range that isn’t covered by sticky headers, footers or toasts. */
function getVisibleRange(
  scroller: Element,
  { left, right }: DOMRect,
): [start: number, end: number] {
  const { top, bottom } = scroller.getBoundingClientRect();
  const middle = (top + bottom) / 2;
  const coveringBoxes = getCoveringBoxes(scroller).filter(
    (box) => box.right > left && box.left < right,
  );
  return [
    Math.max(top, ...coveringBoxes.flatMap((box) => (box.bottom < middle ? box.bottom : []))),
    Math.min(bottom, ...coveringBoxes.flatMap((box) => (box.top > middle ? box.top : []))),
  ];
}

/** The boxes of elements outside the scroller that may cover it, such as toolbars and toasts. */
const getCoveringBoxes = (scroller: Element) =>
  getElementPath(scroller)
    .flatMap((element) =>
      [...(element.parentElement?.children ?? [])].filter((each) => each !== element),
    )
    .flatMap(getTopmostBoxes);

/** Skips wrappers that let touches through, and returns the boxes of their children instead. */
function getTopmostBoxes(element: Element): DOMRect[] {
  if (getComputedStyle(element).pointerEvents === 'none')
    return [...element.children].flatMap(getTopmostBoxes);
  const box = element.getBoundingClientRect();
  const [x, y] = [(box.left + box.right) / 2, (box.top + box.bottom) / 2];
  return element.contains(document.elementFromPoint(x, y)) ? [box] : [];
}

/** The distance to scroll until the element is in view. If it’s too large, its start takes priority. */
function getScrollDistance(from: number, to: number, start: number, end: number) {
  if (to > end) return Math.min(to - end, from - start);
  return Math.min(0, from - start);
}

let activeScreen: Element | undefined;

/** The last one is on top. Elements outside it can’t be focused. */
const openOverlays: Element[] = [];

/** The top overlay or screen. */
export const getTopContainer = () => openOverlays.at(-1) ?? activeScreen;

function restoreTopFocus() {
  const container = getTopContainer();
  if (container) restoreFocus(container);
}

/** Moves the focus to a screen, except on launch, when nothing has been focused yet. */
export function focusScreen(screen: Element, onArrival: () => void) {
  activeScreen = screen;
  // After the next frame, because focusing forces a layout.
  requestAnimationFrame(() =>
    setTimeout(() => {
      if (screen !== activeScreen || focusPath.length === 0) return;
      if (!screen.contains(document.activeElement)) restoreFocus(screen);
      onArrival();
    }),
  );
}

/** Call it when an overlay opens, and the returned function when it closes, to restore the focus below. */
export function saveFocus(overlay: Element) {
  openOverlays.push(overlay);
  return () => {
    openOverlays.splice(openOverlays.indexOf(overlay), 1);
    const focused = document.activeElement;
    if (!focused || focused === document.body || overlay.contains(focused)) restoreTopFocus();
  };
}
