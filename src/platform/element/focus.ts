export const focusable = 'button, a[href], input, textarea, [tabindex="0"]';

/** Puts the focus on an element. What is hidden or locked refuses it. */
export function takesFocus(element: Element) {
  (element as HTMLElement).focus({ preventScroll: true });
  return document.activeElement === element;
}
