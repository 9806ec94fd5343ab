import type { GestureResponderEvent, Insets } from 'react-native';

export { adjustable } from './adjustable';

/** How far from the left edge of a control it was pressed, in points. A key presses at its start. */
export function getPressX({ nativeEvent, currentTarget }: GestureResponderEvent) {
  const { clientX } = nativeEvent as unknown as Partial<MouseEvent>;
  const { left } = (currentTarget as unknown as HTMLElement).getBoundingClientRect();
  return clientX ? clientX - left : 0;
}

/**
 * Widens what can be touched of a control: an invisible box in place of `hitSlop`, which browsers
 * lack.
 */
export function HitSlop({ by }: { by?: Insets | number | null }) {
  if (!by) return null;
  const edges = typeof by === 'number' ? { top: by, right: by, bottom: by, left: by } : by;
  const { top = 0, right = 0, bottom = 0, left = 0 } = edges;
  return (
    <div style={{ position: 'absolute', top: -top, right: -right, bottom: -bottom, left: -left }} />
  );
}

/** Drops the second click of a double tap when it would hit another control than the first. */
export function ignoreStrayDoubleTaps() {
  let first: Element | null = null;
  const click = (event: MouseEvent) => {
    const control = (event.target as Element).closest('[role]');
    if (event.detail <= 1) first = control;
    else if (control !== first) event.stopPropagation();
  };
  window.addEventListener('click', click, true);
}

/** What React Native leaves out of what keys do in browsers. */
export function enableKeyboardNavigation() {
  window.addEventListener('keydown', pressBySpace);
  window.addEventListener('keydown', stopOnce);
  window.addEventListener('keydown', walkThroughGroup);
}

/** React Native knows it of buttons alone. */
const pressedBySpace = ['checkbox', 'radio', 'switch', 'tab'];

function pressBySpace(event: KeyboardEvent) {
  const control = event.target as HTMLElement;
  if (event.key !== ' ' || !pressedBySpace.includes(control.getAttribute('role') ?? '')) return;
  event.preventDefault();
  if (!event.repeat) control.click();
}

const onwards = document.documentElement.dir === 'rtl' ? -1 : 1;
const steps: Record<string, number> = {
  ArrowDown: 1,
  ArrowUp: -1,
  ArrowRight: onwards,
  ArrowLeft: -onwards,
};

/** Groups of which one part is chosen. */
const groups = '[role=radiogroup], [role=tablist]';
const parts = '[role=radio][tabindex="0"], [role=tab][tabindex="0"]';

const partsOf = (group: Element) =>
  [...group.querySelectorAll<HTMLElement>(parts)].filter((part) => part.closest(groups) === group);

/** The Tab key stops at one part of a group: where the shopper is, or at what is chosen. */
function stopOnce({ key }: KeyboardEvent) {
  if (key !== 'Tab') return;
  const passed = [...document.querySelectorAll(groups)].flatMap((group) => {
    const all = partsOf(group);
    const stop =
      all.find((part) => part === document.activeElement) ??
      all.find((part) => part.matches('[aria-checked=true], [aria-selected=true]')) ??
      all[0];
    return all.filter((part) => part !== stop);
  });
  for (const part of passed) part.tabIndex = -1;
  setTimeout(() => passed.forEach((part) => (part.tabIndex = 0)));
}

/** Arrows lead from one part of a group to the next. */
function walkThroughGroup(event: KeyboardEvent) {
  const step = steps[event.key];
  const part = event.target as HTMLElement;
  const group = step && part.matches(parts) && part.closest(groups);
  if (!group) return;
  event.preventDefault();
  const all = partsOf(group);
  all.at((all.indexOf(part) + step) % all.length)?.focus();
}
