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
  /** Of the track; the knobs reach half their size beyond it. */
  width: number;
  /** What screen readers call the two knobs. */
  labels: [low: string, high: string];
  /** How a value is written above its knob. */
  format?: (value: number) => string;
  /** Called once a knob is let go. */
  onChange: (values: Range) => void;
}

/** Two knobs choose the lowest and the highest value: by finger, by keyboard or by screen reader. */
export function RangeSlider(props: RangeSliderProps) {
  const { min, max, values, width, labels, format = String, onChange } = props;
  const [live, setLive] = useState(values);
  const [seen, setSeen] = useState(values);
  if (seen.join() !== values.join()) {
    setSeen(values);
    setLive(values);
  }
  const length = Math.max(1, max - min);
  const placeOf = (value: number) => ((value - min) / length) * width;
  const [low, high] = live.map(placeOf) as Range;

  const knob = (end: 0 | 1) => ({
    label: labels[end],
    text: format(live[end]),
    value: live[end],
    limits: getThumbLimits(live, end, { min, max }),
    place: placeOf(live[end]),
    pointsPerStep: width / length,
    onValueChange: (value: number) => setLive(withEnd(live, end, value)),
    onSlidingComplete: (value: number) => {
      setLive(withEnd(live, end, value));
      onChange(withEnd(live, end, value));
    },
  });
  return (
    <View style={[styles.slider, { width }]}>
      <View style={styles.track} />
      <View style={[styles.track, styles.chosen, { start: low, width: high - low }]} />
      {/* Where both stand at one end, the one that can leave it has to be within reach. */}
      <Knob {...knob(0)} textFrom={low < width * 0.3 ? 'start' : 'end'} isOnTop={low > width / 2} />
      <Knob {...knob(1)} textFrom={high < width * 0.8 ? 'start' : 'end'} />
    </View>
  );
}

const withEnd = ([low, high]: Range, end: 0 | 1, value: number): Range =>
  end === 0 ? [value, high] : [low, value];

interface KnobProps {
  label: string;
  text: string;
  value: number;
  limits: { min: number; max: number };
  place: number;
  pointsPerStep: number;
  /** Whether its text begins or ends at the knob, to stay clear of the other's. */
  textFrom: 'start' | 'end';
  isOnTop?: boolean;
  onValueChange: (value: number) => void;
  onSlidingComplete: (value: number) => void;
}

const direction = localisation.isRightToLeft ? -1 : 1;

function Knob(props: KnobProps) {
  const {
    label,
    text,
    value,
    limits,
    place,
    pointsPerStep,
    textFrom,
    isOnTop,
    onValueChange,
    onSlidingComplete,
  } = props;
  const held = useRef(value);
  const clamp = (wanted: number) => Math.round(Math.min(Math.max(wanted, limits.min), limits.max));
  const pulled = (distance: number) => clamp(held.current + (direction * distance) / pointsPerStep);
  const drag = useDrag({
    axis: 'x',
    threshold: 2,
    onStart: () => (held.current = value),
    onMove: (distance) => onValueChange(pulled(distance)),
    onEnd: (distance) => onSlidingComplete(pulled(distance)),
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
        onChange: (wanted) => onSlidingComplete(clamp(wanted)),
      })}
      style={[styles.reach, { start: place - REACH / 2 }, isOnTop && styles.onTop]}
    >
      <View style={[styles.bubble, { [textFrom]: REACH / 2 }]}>
        <VelmoraText variant="T11" light center color={palette.white} numberOfLines={1}>
          {text}
        </VelmoraText>
      </View>
      <View style={styles.knob} />
    </View>
  );
}

const REACH = 44;
const KNOB = 20;

const styles = StyleSheet.create({
  slider: { height: REACH, marginTop: 30 },
  track: {
    position: 'absolute',
    top: REACH / 2 - 1.5,
    width: '100%',
    height: 3,
    backgroundColor: palette.white_2,
  },
  chosen: { backgroundColor: palette.black },
  reach: {
    position: 'absolute',
    width: REACH,
    height: REACH,
    alignItems: 'center',
    justifyContent: 'center',
    // A finger that moves up or down still scrolls the page.
    touchAction: 'pan-y',
    userSelect: 'none',
  } as ViewStyle,
  onTop: { zIndex: 1 },
  knob: {
    width: KNOB,
    height: KNOB,
    borderWidth: 5,
    borderRadius: KNOB / 2,
    borderColor: palette.black,
    backgroundColor: palette.white,
  },
  bubble: {
    position: 'absolute',
    bottom: REACH - 8,
    minWidth: 60,
    paddingHorizontal: 6,
    paddingVertical: 3,
    borderRadius: 3,
    backgroundColor: palette.black,
  },
});
