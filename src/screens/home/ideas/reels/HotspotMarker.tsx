import { StyleSheet, View } from 'react-native';

import { Icon, palette, Touchable, VelmoraText } from '#/components';
import { truncateString } from '#/core/format';

import { useLocalizedText } from '../posts';
import type { Hotspot } from './hotspots';

interface HotspotMarkerProps {
  tag: Hotspot;
  onPress: () => void;
}

/** A dot at the tag’s position, with the label on the side that has room for it. */
export function HotspotMarker({ tag: { x, y, title }, onPress }: HotspotMarkerProps) {
  const name = useLocalizedText()(title);
  if (typeof x !== 'number' || typeof y !== 'number') return null;
  const isFarRight = x > 65;
  const side = isFarRight ? { right: `${100 - x}%` as const } : { left: `${x}%` as const };
  return (
    <Touchable
      label={name}
      onPress={onPress}
      style={[styles.marker, isFarRight && styles.reversed, { top: `${y}%`, ...side }]}
    >
      <ProductPointer />
      <ProductLabel name={name} />
    </Touchable>
  );
}

const ProductPointer = () => (
  <View style={styles.pointer}>
    <View style={styles.dot} />
  </View>
);

const ProductLabel = ({ name }: { name: string }) => (
  <View style={styles.label}>
    <VelmoraText variant="T10">{truncateString({ inputString: name, count: 15 })}</VelmoraText>
    <View style={styles.icon}>
      <Icon name="tag" size={8} weight={2.5} color={palette.white} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  // Taller than its content, for a touch target of 44 points.
  marker: {
    position: 'absolute',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 44,
    marginTop: -15,
  },
  reversed: { flexDirection: 'row-reverse' },
  pointer: {
    width: 14,
    height: 14,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 7,
    backgroundColor: 'rgba(10, 10, 10, 0.5)',
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: palette.white },
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 3,
    paddingVertical: 2,
    borderRadius: 4,
    backgroundColor: palette.white,
  },
  icon: {
    width: 13,
    height: 13,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6.5,
    backgroundColor: palette.black_3,
  },
});
