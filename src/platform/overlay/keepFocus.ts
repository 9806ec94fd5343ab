import { focusable, takesFocus } from '#/platform/element/focus';

/** What had the focus last, and all that it stands in: it may be gone or locked by now. */
let path: Element[] = [];

/** From now on an overlay can give the focus back. Called once at start. */
export const followFocus = () =>
  document.addEventListener('focusin', ({ target }) => {
    path = [];
    for (let part = target as Element | null; part; part = part.parentElement) path.push(part);
  });

/**
 * Remembers where the focus is while an overlay is open. Call the result to put it there again, or
 * as near as it can be.
 */
export function keepFocus(overlay: Element) {
  const kept = path;
  return () => {
    const now = document.activeElement;
    if (now && now !== document.body && !overlay.contains(now)) return;
    for (const part of kept) {
      if (!part.isConnected || part === document.body) continue;
      if ([part, ...part.querySelectorAll(focusable)].some(takesFocus)) return;
    }
  };
}
