/** What had the focus last, and all that it stands in: it may be gone or locked by now. */
let path: Element[] = [];

document.addEventListener('focusin', ({ target }) => {
  path = [];
  for (let part = target as Element | null; part; part = part.parentElement) path.push(part);
});

/**
 * Remembers where the focus is. Call the result to put it there again, or as near as it can be,
 * if it is nowhere.
 */
export function keepFocus() {
  const kept = path;
  return () => {
    if (document.activeElement && document.activeElement !== document.body) return;
    for (const part of kept) {
      if (!part.isConnected || part === document.body) continue;
      const nearest = [part, ...part.querySelectorAll(focusable)].find(takesFocus);
      if (nearest) return;
    }
  };
}

const focusable = 'button, a[href], input, textarea, [tabindex="0"]';

function takesFocus(element: Element) {
  (element as HTMLElement).focus({ preventScroll: true });
  return document.activeElement === element;
}
