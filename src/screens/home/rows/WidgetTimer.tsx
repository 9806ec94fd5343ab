import { StyleSheet, View, type ViewStyle } from 'react-native';

import { Timer } from '#/components';
import type { PageWidget } from '#/core/records/content';

type Place = NonNullable<PageWidget['countDownTimerPosition']>;

interface WidgetTimerProps {
  widget: PageWidget;
  place: Place;
  /** Of the picture. */
  width: number;
}

/** The time that a single picture's offer still has, over the picture. */
export function WidgetTimer({ widget, place, width }: WidgetTimerProps) {
  if (!widget.countDownTimerEndDate) return null;
  const { color = 'black', backgroundColor = '#0004' } = widget.widgetStyleJson?.app?.timer ?? {};
  return (
    <View
      pointerEvents="none"
      style={[
        StyleSheet.absoluteFill,
        styles.cover,
        places[widget.countDownTimerPosition ?? place] ?? places[place],
      ]}
    >
      <Timer
        expiryTimestamp={widget.countDownTimerEndDate}
        labelColor={color}
        bgColor={backgroundColor}
        maxUnits={Math.floor(width / UNIT)}
      />
    </View>
  );
}

/** As much room as hours take with their colon. */
const UNIT = 38;

const places: Record<Place, ViewStyle> = {
  Middle: { justifyContent: 'center', alignItems: 'center' },
  'Top Left': { justifyContent: 'flex-start', alignItems: 'flex-start' },
  'Top Right': { justifyContent: 'flex-start', alignItems: 'flex-end' },
  'Bottom Left': { justifyContent: 'flex-end', alignItems: 'flex-start' },
  'Bottom Right': { justifyContent: 'flex-end', alignItems: 'flex-end' },
};

const styles = StyleSheet.create({ cover: { paddingVertical: 8, paddingHorizontal: 6 } });
