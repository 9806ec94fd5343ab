/** How far a mouse may slip while it clicks. */
export const CLICK_TOLERANCE = 10;

/** Browsers send a click at the end of a drag too: it is dropped here. */
export function ignoreDragClicks(element: HTMLElement) {
  let [x, y] = [0, 0];
  const press = ({ clientX, clientY }: PointerEvent) => ([x, y] = [clientX, clientY]);
  function click(event: MouseEvent) {
    const isByKey = event.detail === 0;
    if (isByKey || Math.hypot(event.clientX - x, event.clientY - y) <= CLICK_TOLERANCE) return;
    event.preventDefault();
    event.stopPropagation();
  }
  element.addEventListener('pointerdown', press, true);
  element.addEventListener('click', click, true);
  return () => {
    element.removeEventListener('pointerdown', press, true);
    element.removeEventListener('click', click, true);
  };
}
