import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { palette, useFrameSize, useLanguage } from '#/components';
import type { TrackedShipment } from '#/core/records/orders';
import { Carousel } from '#/platform/carousel';
import { useCanAutoplay } from '#/platform/motion';

import { TrackOrderUI } from './TrackOrderUI';

const label = { en: 'Shipments', ar: 'الشحنات' };

/** That of an open card. Otherwise, the home page would move once the cards are measured, and taps would be lost. */
const INITIAL_HEIGHT = 123;

/** Collapses the cards after this time, unless the customer has pressed one. */
const COLLAPSE_DELAY = 8000;

/** A carousel of the customer’s shipments in delivery. */
export function TrackOrder({ shipments = [] }: { shipments?: TrackedShipment[] }) {
  const { width } = useFrameSize();
  const [currentIndex, setCurrentIndex] = useState(0);
  const [heights, setHeights] = useState<Record<number, number>>({});
  /** Undefined until the cards are collapsed for the first time. */
  const [isExpanded, setExpanded] = useState<boolean>();
  const canAutoCollapse = useCanAutoplay() && isExpanded === undefined;
  useEffect(() => {
    if (!canAutoCollapse) return;
    const timer = setTimeout(() => setExpanded(false), COLLAPSE_DELAY);
    return () => clearTimeout(timer);
  }, [canAutoCollapse]);
  // Cards further away aren’t rendered, so their heights may be outdated.
  const renderedHeights = [-1, 0, 1].map((offset) => heights[currentIndex + offset] ?? 0);
  return (
    <View style={styles.strip}>
      <Carousel
        label={label[useLanguage()]}
        items={shipments}
        width={width}
        height={Math.max(...renderedHeights) || INITIAL_HEIGHT}
        duration={1000}
        onSettle={setCurrentIndex}
        renderItem={(shipment, index) => (
          <View
            onLayout={({ nativeEvent: { layout } }) =>
              setHeights((current) => ({ ...current, [index]: layout.height }))
            }
          >
            <TrackOrderUI
              shipment={shipment}
              activeSections={isExpanded ?? true}
              setActiveSections={setExpanded}
            />
          </View>
        )}
      />
      {shipments.length > 1 && (
        <View style={styles.dots}>
          {shipments.map((_, index) => (
            <PaginationDots key={index} selected={index === currentIndex} />
          ))}
        </View>
      )}
    </View>
  );
}

const PaginationDots = ({ selected = false }: { selected?: boolean }) => (
  <View style={[styles.dot, selected && { backgroundColor: palette.black }]} />
);

const styles = StyleSheet.create({
  strip: { backgroundColor: palette.grey_11 },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 3, paddingBottom: 6 },
  dot: {
    width: 5,
    height: 5,
    borderWidth: 1,
    borderRadius: 3,
    borderColor: palette.black,
    backgroundColor: palette.white,
  },
});
