import type { GestureResponderEvent, Insets } from 'react-native';

export { adjustable } from './adjustable';

/** How far from the left edge of a control it was pressed, in points. A key presses at its start. */
export function pressedAt({ nativeEvent, currentTarget }: GestureResponderEvent) {
  const { clientX } = nativeEvent as unknown as Partial<MouseEvent>;
  const { left } = (currentTarget as unknown as HTMLElement).getBoundingClientRect();
  return clientX ? clientX - left : 0;
}

/**
 * Widens what can be touched of a control: an invisible box in place of `hitSlop`, which browsers
 * lack.
 */
export function Reach({ by }: { by?: Insets | number | null }) {
  if (!by) return null;
  const edges = typeof by === 'number' ? { top: by, right: by, bottom: by, left: by } : by;
  const { top = 0, right = 0, bottom = 0, left = 0 } = edges;
  return (
    <div style={{ position: 'absolute', top: -top, right: -right, bottom: -bottom, left: -left }} />
  );
}

/** Drops the second click of a double tap when it would hit another control than the first. */
export function joinDoubleTaps() {
  let first: Element | null = null;
  const click = (event: MouseEvent) => {
    const control = (event.target as Element).closest('[role]');
    if (event.detail <= 1) first = control;
    else if (control !== first) event.stopPropagation();
  };
  window.addEventListener('click', click, true);
}

/** What React Native leaves out of what keys do in browsers. */
export function listenToKeys() {
  window.addEventListener('keydown', pressBySpace);
  window.addEventListener('keydown', walkThroughChoices);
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

/** Of a group of radio buttons, the Tab key stops at one; arrows lead to the others. */
function walkThroughChoices(event: KeyboardEvent) {
  const choice = event.target as HTMLElement;
  const group = choice.closest('[role=radiogroup]');
  const choices = [...(group?.querySelectorAll<HTMLElement>('[role=radio][tabindex="0"]') ?? [])];
  if (!choices.includes(choice)) return;
  if (event.key === 'Tab') {
    const others = choices.filter((each) => each !== choice);
    for (const each of others) each.tabIndex = -1;
    setTimeout(() => others.forEach((each) => (each.tabIndex = 0)));
  }
  const step = steps[event.key];
  if (!step) return;
  event.preventDefault();
  choices.at((choices.indexOf(choice) + step) % choices.length)?.focus();
}
