import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';
import { toTimeUnits, useSecondsUntil } from './countDown';

interface TimerProps {
  /** Anything that `new Date()` accepts. */
  expiryTimestamp: Date | string | number;
  bgColor?: string;
  labelColor?: string;
  /** Limits the timer to its largest units, where space is tight. */
  maxUnits?: number;
}

/** A countdown such as "2d : 5h : 7m : 9s". Disappears when it expires. */
export function Timer(props: TimerProps) {
  const { expiryTimestamp, bgColor = '#000', labelColor = '#fff', maxUnits } = props;
  const seconds = useSecondsUntil(new Date(expiryTimestamp).getTime());
  if (!(seconds > 0)) return null;
  const blocks = toTimeUnits(seconds)
    .filter(({ unit, count }) => unit !== 'day' || count > 0)
    .slice(0, maxUnits);
  return (
    <View role="timer" style={styles.row}>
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
  row: { flexDirection: 'row', alignItems: 'center' },
  block: {
    marginHorizontal: 2,
    paddingHorizontal: 5,
    paddingVertical: 4,
    borderRadius: 4,
    overflow: 'hidden',
    // Keeps the width constant as the digits change.
    fontVariant: ['tabular-nums'],
  },
});
