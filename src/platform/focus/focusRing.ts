/** Distance from the focused element. */
const GAP = 2;
const WIDTH = 2;

const ring = document.createElement('div');
ring.className = 'focus-ring';
ring.setAttribute('aria-hidden', 'true');
// Black and white, so that one of them contrasts with any background.
ring.style.cssText =
  'position:fixed; z-index:2147483647; box-sizing:border-box; pointer-events:none;' +
  `border:${WIDTH}px solid #000; outline:${WIDTH}px solid #fff`;

let target: Element | undefined;
let handleLoss = () => {};
let frameRequest = 0;

/** Any change of position comes with a DOM mutation or one of the events below. */
const changes = new MutationObserver((records) => {
  if (records.some(({ target }) => target !== ring)) scheduleUpdate();
});
for (const eventType of ['scroll', 'resize', 'focusout']) {
  window.addEventListener(eventType, () => target && scheduleUpdate(), {
    capture: true,
    passive: true,
  });
}

/**
 * Outlines the element while it’s focused. A separate element on top of the page, because scroll containers
 * would clip a CSS outline. `onLoss` is called if the focus is lost without moving to another element.
 */
export function showFocusRing(element: Element, onLoss: () => void) {
  target = element;
  handleLoss = onLoss;
  // A modal dialog covers everything outside it.
  (element.closest('dialog') ?? document.body).append(ring);
  changes.observe(document, { subtree: true, childList: true, attributes: true });
  updatePosition();
}

export function hideFocusRing() {
  target = undefined;
  changes.disconnect();
  ring.remove();
}

function scheduleUpdate() {
  cancelAnimationFrame(frameRequest);
  frameRequest = requestAnimationFrame(updatePosition);
}

function updatePosition() {
  const element = target;
  if (!element) return;
  if (!element.contains(document.activeElement)) {
    hideFocusRing();
    if (document.activeElement === document.body) handleLoss();
    return;
  }
  const { left, top, right, bottom } = element.getBoundingClientRect();
  // An input’s wrapper is outlined on its border, so that the ring doesn’t cover the error message below.
  const margin = element === document.activeElement ? GAP + WIDTH : 0;
  const [x, y] = [Math.max(left - margin, WIDTH), Math.max(top - margin, WIDTH)];
  Object.assign(ring.style, {
    left: `${x}px`,
    top: `${y}px`,
    width: `${Math.min(right + margin, window.innerWidth - WIDTH) - x}px`,
    height: `${Math.min(bottom + margin, window.innerHeight - WIDTH) - y}px`,
    borderRadius: `calc(${getComputedStyle(element).borderTopLeftRadius} + ${margin}px)`,
  });
}
