import {
  type Insets,
  type StyleProp,
  StyleSheet,
  type ViewProps,
  type ViewStyle,
} from 'react-native';

import { scrollWithKeys, scrollWithWheel } from '#/platform/focus/scrolling';

export { Pressable } from 'react-native';

export { adjustable } from './adjustable';

/** A product’s image and its details open the same page, so screen readers and keyboards skip the details. */
export const productButtonProps: Record<'image' | 'details', ViewProps> = {
  image: {},
  details: { accessible: false, tabIndex: -1 },
};

/** An invisible box that enlarges the touch area, because React Native for Web doesn’t support `hitSlop`. */
export function HitSlop({ by }: { by?: Insets | number | null }) {
  if (!by) return null;
  const edges = typeof by === 'number' ? { top: by, right: by, bottom: by, left: by } : by;
  const { top = 0, right = 0, bottom = 0, left = 0 } = edges;
  return (
    <div style={{ position: 'absolute', top: -top, right: -right, bottom: -bottom, left: -left }} />
  );
}

/**
 * Outlines filled controls in Windows contrast themes, which replace background colours, but draw transparent
 * outlines.
 */
export function getContrastOutline(style: StyleProp<ViewStyle>) {
  const { backgroundColor = 'transparent' } = StyleSheet.flatten(style) ?? {};
  return backgroundColor === 'transparent' ? undefined : styles.contrastOutline;
}

const styles = StyleSheet.create({
  contrastOutline: {
    outlineWidth: 1,
    outlineStyle: 'solid',
    outlineColor: 'transparent',
    outlineOffset: -1,
  },
});

/** Ignores the second click of a double tap if it would hit a different control. */
export function ignoreStrayDoubleTaps() {
  let firstControl: Element | null = null;
  const handleClick = (event: MouseEvent) => {
    const control = (event.target as Element).closest('[role]');
    if (event.detail <= 1) firstControl = control;
    else if (control !== firstControl) event.stopPropagation();
  };
  window.addEventListener('click', handleClick, true);
}

/** Adds support for keyboards and the mouse wheel that React Native for Web lacks. */
export function enableDesktopNavigation() {
  window.addEventListener('keydown', pressWithSpace);
  window.addEventListener('keydown', limitTabStops);
  window.addEventListener('keydown', moveWithArrows);
  // After all others, because it ignores keys that were handled.
  window.addEventListener('keydown', scrollWithKeys);
  window.addEventListener('wheel', scrollWithWheel, { passive: true });
}

/** React Native for Web only handles the space key for buttons. */
const spaceRoles = ['checkbox', 'radio', 'switch', 'tab'];

function pressWithSpace(event: KeyboardEvent) {
  const control = event.target as HTMLElement;
  if (event.key !== ' ' || !spaceRoles.includes(control.getAttribute('role') ?? '')) return;
  event.preventDefault();
  if (!event.repeat) control.click();
}

const readingDirection = document.documentElement.dir === 'rtl' ? -1 : 1;
const steps: Record<string, number> = {
  ArrowDown: 1,
  ArrowUp: -1,
  ArrowRight: readingDirection,
  ArrowLeft: -readingDirection,
};

const groupSelector = '[role=radiogroup], [role=tablist]';
const optionSelector = '[role=radio][tabindex="0"], [role=tab][tabindex="0"]';

const getOptions = (group: Element) =>
  [...group.querySelectorAll<HTMLElement>(optionSelector)].filter(
    (option) => option.closest(groupSelector) === group,
  );

/** The Tab key only stops at one option of a group: the focused or the selected one. */
function limitTabStops({ key }: KeyboardEvent) {
  if (key !== 'Tab') return;
  const skipped = [...document.querySelectorAll(groupSelector)].flatMap((group) => {
    const options = getOptions(group);
    const tabStop =
      options.find((option) => option === document.activeElement) ??
      options.find((option) => option.matches('[aria-checked=true], [aria-selected=true]')) ??
      options[0];
    return options.filter((option) => option !== tabStop);
  });
  for (const option of skipped) option.tabIndex = -1;
  setTimeout(() => skipped.forEach((option) => (option.tabIndex = 0)));
}

/** The arrow keys move between the options of a group. */
function moveWithArrows(event: KeyboardEvent) {
  const step = steps[event.key];
  const option = event.target as HTMLElement;
  const group = step && option.matches(optionSelector) && option.closest(groupSelector);
  if (!group) return;
  event.preventDefault();
  const options = getOptions(group);
  options.at((options.indexOf(option) + step) % options.length)?.focus();
}
