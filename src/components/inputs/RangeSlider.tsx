import { useRef, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { useDrag } from '#/platform/gestures';
import { localisation } from '#/platform/localisation';
import { adjustable } from '#/platform/press';

import { VelmoraText } from '../text/VelmoraText';
import { palette } from '../theme/palette';
import { type Range, getStepSize, getThumbLimits } from './range';

interface RangeSliderProps {
  min: number;
  max: number;
  values: Range;
  /** The width of the track. The thumbs extend half their size beyond it. */
  width: number;
  /** Accessibility labels of the two thumbs. */
  labels: [low: string, high: string];
  /** Formats the value above a thumb. */
  format?: (value: number) => string;
  /** Called when a thumb is released. */
  onChange: (values: Range) => void;
}

/** Selects a range with two thumbs: by touch, keyboard or screen reader. */
export function RangeSlider(props: RangeSliderProps) {
  const { min, max, values, width, labels, format = String, onChange } = props;
  const [current, setCurrent] = useState(values);
  const [previousValues, setPreviousValues] = useState(values);
  if (previousValues.join() !== values.join()) {
    setPreviousValues(values);
    setCurrent(values);
  }
  const span = Math.max(1, max - min);
  const toPosition = (value: number) => ((value - min) / span) * width;
  const [low, high] = current.map(toPosition) as Range;

  const thumb = (end: 0 | 1) => ({
    label: labels[end],
    text: format(current[end]),
    value: current[end],
    limits: getThumbLimits(current, end, { min, max }),
    position: toPosition(current[end]),
    pointsPerUnit: width / span,
    onValueChange: (value: number) => setCurrent(replaceEnd(current, end, value)),
    onSlidingComplete: (value: number) => {
      setCurrent(replaceEnd(current, end, value));
      onChange(replaceEnd(current, end, value));
    },
  });
  return (
    <View style={[styles.slider, { width }]}>
      <View style={styles.track} />
      <View style={[styles.track, styles.selectedTrack, { start: low, width: high - low }]} />
      {/* If both thumbs are at the same end, the one that can still move is on top. */}
      <Thumb
        {...thumb(0)}
        textSide={low < width * 0.3 ? 'start' : 'end'}
        isOnTop={low > width / 2}
      />
      <Thumb {...thumb(1)} textSide={high < width * 0.8 ? 'start' : 'end'} />
    </View>
  );
}

const replaceEnd = ([low, high]: Range, end: 0 | 1, value: number): Range =>
  end === 0 ? [value, high] : [low, value];

interface ThumbProps {
  label: string;
  text: string;
  value: number;
  limits: { min: number; max: number };
  position: number;
  pointsPerUnit: number;
  /** Aligns the text to one side of the thumb, to keep it clear of the other thumb’s text. */
  textSide: 'start' | 'end';
  isOnTop?: boolean;
  onValueChange: (value: number) => void;
  onSlidingComplete: (value: number) => void;
}

const direction = localisation.isRightToLeft ? -1 : 1;

function Thumb(props: ThumbProps) {
  const {
    label,
    text,
    value,
    limits,
    position,
    pointsPerUnit,
    textSide,
    isOnTop,
    onValueChange,
    onSlidingComplete,
  } = props;
  const startValue = useRef(value);
  const clamp = (target: number) => Math.round(Math.min(Math.max(target, limits.min), limits.max));
  const getDraggedValue = (distance: number) =>
    clamp(startValue.current + (direction * distance) / pointsPerUnit);
  const drag = useDrag({
    axis: 'x',
    threshold: 2,
    onStart: () => (startValue.current = value),
    onMove: (distance) => onValueChange(getDraggedValue(distance)),
    onEnd: (distance) => onSlidingComplete(getDraggedValue(distance)),
  });
  return (
    <View
      {...drag}
      {...adjustable({
        label,
        text,
        value,
        ...limits,
        step: getStepSize(limits),
        onChange: (target) => onSlidingComplete(clamp(target)),
      })}
      style={[styles.touchTarget, { start: position - TOUCH_SIZE / 2 }, isOnTop && styles.onTop]}
    >
      <View style={[styles.bubble, { [textSide]: TOUCH_SIZE / 2 }]}>
        <VelmoraText variant="T11" light center color={palette.white} numberOfLines={1}>
          {text}
        </VelmoraText>
      </View>
      <View style={styles.thumb} />
    </View>
  );
}

const TOUCH_SIZE = 44;
const THUMB_SIZE = 20;

const styles = StyleSheet.create({
  slider: { height: TOUCH_SIZE, marginTop: 30 },
  track: {
    position: 'absolute',
    top: TOUCH_SIZE / 2 - 1.5,
    width: '100%',
    height: 3,
    backgroundColor: palette.white_2,
  },
  selectedTrack: { backgroundColor: palette.black },
  touchTarget: {
    position: 'absolute',
    width: TOUCH_SIZE,
    height: TOUCH_SIZE,
    // In a row, the absolutely positioned text above can be wider than the touch target on phones.
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    // Vertical swipes still scroll the page.
    touchAction: 'pan-y',
    userSelect: 'none',
  } as ViewStyle,
  onTop: { zIndex: 1 },
  thumb: {
    width: THUMB_SIZE,
    height: THUMB_SIZE,
    borderWidth: 5,
    borderRadius: THUMB_SIZE / 2,
    borderColor: palette.black,
    backgroundColor: palette.white,
  },
  bubble: {
    position: 'absolute',
    bottom: TOUCH_SIZE - 8,
    minWidth: 60,
    paddingHorizontal: 6,
    paddingVertical: 3,
    borderRadius: 3,
    backgroundColor: palette.black,
  },
});
