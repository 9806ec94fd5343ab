import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { palette } from '#/components';
import { localisation } from '#/platform/localisation';

export interface DotsHandle {
  /** Imperative, so that swiping re-renders only the dots. */
  show(index: number): void;
}

interface BannerPaginationDotsProps {
  ref: Ref<DotsHandle>;
  count: number;
  initialIndex: number;
  /** Left to right even in Arabic, like slides in reverse order. */
  isFromLeft?: boolean;
}

export function BannerPaginationDots(props: BannerPaginationDotsProps) {
  const { ref, count, initialIndex, isFromLeft } = props;
  const [active, setActive] = useState(initialIndex);
  useImperativeHandle(ref, () => ({ show: setActive }));
  return (
    <View style={[styles.line, isFromLeft && localisation.isRightToLeft && styles.reversed]}>
      {Array.from({ length: count }, (_, index) => (
        <View key={index} style={[styles.dot, index === active && styles.active]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'center' },
  reversed: { flexDirection: 'row-reverse' },
  dot: {
    width: 8,
    height: 8,
    marginHorizontal: 4,
    borderRadius: 4,
    backgroundColor: palette.grey_12,
  },
  active: { backgroundColor: '#e01c30' },
});
