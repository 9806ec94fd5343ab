import type { ViewProps } from 'react-native';

import { localisation } from '#/platform/localisation';

interface AdjustableProps {
  /** What is adjusted. */
  label: string;
  value: number;
  /** How the value is read out. */
  text: string;
  min: number;
  max: number;
  step?: number;
  /** 1 where larger values lie to the right, as they do but in Arabic. */
  ahead?: 1 | -1;
  onChange: (value: number) => void;
}

/**
 * Spread into a view, which then answers to the keys of a keyboard, and to the gestures by which screen
 * readers make a value larger and smaller.
 */
export function adjustable(props: AdjustableProps): ViewProps {
  const { label, value, text, min, max, step = 1, ahead = usual, onChange } = props;
  const changeBy = (by: number) => onChange(Math.min(Math.max(value + by, min), max));
  const keys = {
    onKeyDown(event: { key: string; preventDefault: () => void }) {
      const steps = stepsOfKey(event.key, ahead);
      if (!steps) return;
      event.preventDefault();
      changeBy(steps * step);
    },
  } as ViewProps;
  return {
    ...keys,
    accessible: true,
    tabIndex: 0,
    accessibilityRole: 'adjustable',
    accessibilityLabel: label,
    'aria-valuemin': min,
    'aria-valuemax': max,
    'aria-valuenow': value,
    'aria-valuetext': text,
    accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
    onAccessibilityAction: ({ nativeEvent }) =>
      changeBy(nativeEvent.actionName === 'increment' ? step : -step),
  };
}

const usual = localisation.isRightToLeft ? -1 : 1;

/** How many steps a key goes; none for keys that are not for this. */
const stepsOfKey = (key: string, ahead: 1 | -1) =>
  ({
    ArrowRight: ahead,
    ArrowLeft: -ahead,
    ArrowUp: 1,
    ArrowDown: -1,
    Home: -Infinity,
    End: Infinity,
  })[key];
