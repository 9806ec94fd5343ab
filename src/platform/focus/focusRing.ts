/** How far the ring keeps from what it marks, and from the edges of the window. */
const GAP = 2;
const WIDTH = 2;

const ring = document.createElement('div');
ring.className = 'focus-ring';
ring.ariaHidden = 'true';
// Black beside white: one of them is seen on every ground.
ring.style.cssText =
  'position:fixed; z-index:2147483647; box-sizing:border-box; pointer-events:none;' +
  `border:${WIDTH}px solid #000; outline:${WIDTH}px solid #fff`;

let marked: Element | undefined;
let whenLost = () => {};
let nextLook = 0;

/** Nothing that takes the focus moves without one of these signs: animations change its style. */
const changes = new MutationObserver((records) => {
  if (records.some(({ target }) => target !== ring)) look();
});
for (const sign of ['scroll', 'resize', 'focusout']) {
  window.addEventListener(sign, () => marked && look(), { capture: true, passive: true });
}

/**
 * Marks what has the focus, for as long as it has it. The ring lies over everything: rows, tiles and
 * what stands beside it would cut off one of its own. `onLoss` is called if the focus goes nowhere.
 */
export function showFocusRing(element: Element, onLoss: () => void) {
  marked = element;
  whenLost = onLoss;
  // An open dialog lies over everything beside it.
  (element.closest('dialog') ?? document.body).append(ring);
  changes.observe(document, { subtree: true, childList: true, attributes: true });
  follow();
}

export function hideFocusRing() {
  marked = undefined;
  changes.disconnect();
  ring.remove();
}

/** Before the next frame is drawn. */
function look() {
  cancelAnimationFrame(nextLook);
  nextLook = requestAnimationFrame(follow);
}

function follow() {
  const element = marked;
  if (!element) return;
  if (!element.contains(document.activeElement)) {
    hideFocusRing();
    if (document.activeElement === document.body) whenLost();
    return;
  }
  const { left, top, right, bottom } = element.getBoundingClientRect();
  const reach = GAP + WIDTH;
  const [x, y] = [Math.max(left - reach, WIDTH), Math.max(top - reach, WIDTH)];
  Object.assign(ring.style, {
    left: `${x}px`,
    top: `${y}px`,
    width: `${Math.min(right + reach, window.innerWidth - WIDTH) - x}px`,
    height: `${Math.min(bottom + reach, window.innerHeight - WIDTH) - y}px`,
    borderRadius: `calc(${getComputedStyle(element).borderTopLeftRadius} + ${reach}px)`,
  });
}
