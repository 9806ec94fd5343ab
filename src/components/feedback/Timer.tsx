import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';
import { toTimeUnits, useSecondsUntil } from './countDown';

interface TimerProps {
  /** The end, as a date or as a text that a date is read from. */
  expiryTimestamp: Date | string | number;
  bgColor?: string;
  labelColor?: string;
  /** Where there is little room, only the largest ones show. */
  maxUnits?: number;
}

/** "2d : 5h : 7m : 9s" until an instant, and nothing after it. */
export function Timer(props: TimerProps) {
  const { expiryTimestamp, bgColor = '#000', labelColor = '#fff', maxUnits } = props;
  const seconds = useSecondsUntil(new Date(expiryTimestamp).getTime());
  if (!(seconds > 0)) return null;
  const blocks = toTimeUnits(seconds)
    .filter(({ unit, count }) => unit !== 'day' || count > 0)
    .slice(0, maxUnits);
  return (
    <View role="timer" style={styles.line}>
      {blocks.map(({ unit, count }, index) => (
        <Fragment key={unit}>
          {index > 0 && (
            <VelmoraText variant="T15" bold color="#000">
              :
            </VelmoraText>
          )}
          <VelmoraText
            variant="T12"
            bold
            color={labelColor}
            style={[styles.block, { backgroundColor: bgColor }]}
          >
            {count}
            {unit[0]}
          </VelmoraText>
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  block: {
    marginHorizontal: 2,
    paddingHorizontal: 5,
    paddingVertical: 4,
    borderRadius: 4,
    overflow: 'hidden',
    // The line must not shake as it counts.
    fontVariant: ['tabular-nums'],
  },
});
