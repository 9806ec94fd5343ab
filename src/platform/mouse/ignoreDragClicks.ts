/** Maximum movement of the mouse during a click, in pixels. */
export const CLICK_TOLERANCE = 10;

/** Browsers also fire a click event at the end of a drag. Returns a function that stops ignoring it. */
export function ignoreDragClicks(element: HTMLElement) {
  let [x, y] = [0, 0];
  const handlePointerDown = ({ clientX, clientY }: PointerEvent) => ([x, y] = [clientX, clientY]);
  function handleClick(event: MouseEvent) {
    const isKeyboardClick = event.detail === 0;
    if (isKeyboardClick || Math.hypot(event.clientX - x, event.clientY - y) <= CLICK_TOLERANCE)
      return;
    event.preventDefault();
    event.stopPropagation();
  }
  element.addEventListener('pointerdown', handlePointerDown, true);
  element.addEventListener('click', handleClick, true);
  return () => {
    element.removeEventListener('pointerdown', handlePointerDown, true);
    element.removeEventListener('click', handleClick, true);
  };
}
