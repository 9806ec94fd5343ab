import type { ViewProps } from 'react-native';

import { localisation } from '#/platform/localisation';

interface AdjustableProps {
  label: string;
  value: number;
  /** The value as announced by screen readers. */
  text: string;
  min: number;
  max: number;
  step?: number;
  /** 1 if values increase to the right, -1 if to the left. Defaults to the reading direction. */
  direction?: 1 | -1;
  onChange: (value: number) => void;
}

/** Props that turn a view into a slider for keyboards and screen readers. */
export function adjustable(props: AdjustableProps): ViewProps {
  const { label, value, text, min, max, step = 1, direction = defaultDirection, onChange } = props;
  const changeBy = (difference: number) =>
    onChange(Math.min(Math.max(value + difference, min), max));
  return {
    onKeyDown(event) {
      const steps = getSteps(event.nativeEvent.key, direction);
      if (!steps) return;
      event.preventDefault();
      changeBy(steps * step);
    },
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

const defaultDirection = localisation.isRightToLeft ? -1 : 1;

const getSteps = (key: string, direction: 1 | -1) =>
  ({
    ArrowRight: direction,
    ArrowLeft: -direction,
    ArrowUp: 1,
    ArrowDown: -1,
    Home: -Infinity,
    End: Infinity,
  })[key];
