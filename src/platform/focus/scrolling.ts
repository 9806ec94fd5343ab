import { getPathInContainer, getTopContainer, isContainer } from './focusHistory';

/** Maximum duration of a browser’s smooth scrolling. */
const ANIMATION_MS = 800;

/** The distance that browsers scroll for each key, in pixels. */
const distances: Record<string, (scroller: Element) => number> = {
  ArrowLeft: () => -40,
  ArrowRight: () => 40,
  ArrowUp: () => -40,
  ArrowDown: () => 40,
  PageUp: ({ clientHeight }) => -0.875 * clientHeight,
  PageDown: ({ clientHeight }) => 0.875 * clientHeight,
  Home: ({ scrollHeight }) => -scrollHeight,
  End: ({ scrollHeight }) => scrollHeight,
};

let clickedElement: Element | null = null;
window.addEventListener('pointerdown', ({ target }) => (clickedElement = target as Element), true);

let finishAnimation = () => {};
let animationEnd = 0;

/**
 * Browsers only scroll the ancestors of the focused element. If the focus is on the screen itself, or on a
 * button in its header, this scrolls the scroll view that was clicked last, or the largest one.
 */
export function scrollWithKeys(event: KeyboardEvent) {
  const focused = event.target as Element;
  const isControl = focused !== document.body && !isContainer(focused);
  const key = getScrollKey(event, isControl);
  const getDistance = distances[key];
  if (!getDistance || event.defaultPrevented) return;
  // Other keys move the cursor, or seek the video.
  if (focused.matches('input, textarea, video') && !key.startsWith('Page')) return;

  const isHorizontal = key === 'ArrowLeft' || key === 'ArrowRight';
  const canScroll = (element: Element) => isScrollable(element, isHorizontal);
  if (getPathInContainer(focused).some(canScroll)) return;
  const container = getTopContainer();
  if (!container) return;
  const clickedPath = getPathInContainer(clickedElement);
  const scroller =
    (!isControl &&
      clickedPath.at(-1)?.parentElement === container &&
      clickedPath.find(canScroll)) ||
    (!isHorizontal && getLargestScroller(container));
  if (!scroller) return;

  event.preventDefault();
  // Otherwise, pressing a key quickly would scroll less than as many steps.
  if (event.timeStamp < animationEnd) finishAnimation();
  const distance = getDistance(scroller);
  const left = scroller.scrollLeft + (isHorizontal ? distance : 0);
  const top = scroller.scrollTop + (isHorizontal ? 0 : distance);
  // React Native for Web overrides `scrollTo` of scroll views with a method of its own.
  const scroll = (behavior: ScrollBehavior) =>
    scroller.scrollBy({
      left: left - scroller.scrollLeft,
      top: top - scroller.scrollTop,
      behavior,
    });
  scroll(event.repeat ? 'instant' : 'smooth');
  finishAnimation = () => scroll('instant');
  animationEnd = event.repeat ? 0 : event.timeStamp + ANIMATION_MS;
}

/** Browsers only scroll what’s below the pointer. If that’s next to the app, this scrolls the open page. */
export function scrollWithWheel({ target, deltaY, ctrlKey }: WheelEvent) {
  const container = getTopContainer();
  const isInside = container !== target && container?.contains(target as Element);
  // With the Ctrl key, the browser zooms.
  if (container && !isInside && !ctrlKey)
    getLargestScroller(container)?.scrollBy({ top: deltaY, behavior: 'instant' });
}

/** The space key scrolls by a page, unless it presses a button. */
function getScrollKey(
  { key, shiftKey, ctrlKey, metaKey, altKey }: KeyboardEvent,
  isControl: boolean,
) {
  if (ctrlKey || metaKey || altKey) return '';
  if (key === ' ' && !isControl) return shiftKey ? 'PageUp' : 'PageDown';
  return shiftKey ? '' : key;
}

function isScrollable(element: Element, isHorizontal = false) {
  const { clientWidth, clientHeight, scrollWidth, scrollHeight } = element;
  if (isHorizontal ? scrollWidth <= clientWidth : scrollHeight <= clientHeight) return false;
  const { overflowX, overflowY } = getComputedStyle(element);
  return /auto|scroll/.test(isHorizontal ? overflowX : overflowY);
}

const getLargestScroller = (container: Element) =>
  [...container.querySelectorAll('div')]
    .filter((element) => isScrollable(element))
    .sort((a, b) => getArea(b) - getArea(a))[0];

const getArea = ({ clientWidth, clientHeight }: Element) => clientWidth * clientHeight;
