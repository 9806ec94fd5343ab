import { StyleSheet, View, type ViewStyle } from 'react-native';

import { Timer } from '#/components';
import type { PageWidget } from '#/core/records/content';

type Position = NonNullable<PageWidget['countDownTimerPosition']>;

interface WidgetTimerProps {
  widget: PageWidget;
  defaultPosition: Position;
  /** Width of the image. */
  width: number;
}

/** The countdown over a single image. */
export function WidgetTimer({ widget, defaultPosition, width }: WidgetTimerProps) {
  if (!widget.countDownTimerEndDate) return null;
  const { color = 'black', backgroundColor = '#0004' } = widget.widgetStyleJson?.app?.timer ?? {};
  return (
    <View
      pointerEvents="none"
      style={[
        StyleSheet.absoluteFill,
        styles.overlay,
        positionStyles[widget.countDownTimerPosition ?? defaultPosition] ??
          positionStyles[defaultPosition],
      ]}
    >
      <Timer
        expiryTimestamp={widget.countDownTimerEndDate}
        labelColor={color}
        bgColor={backgroundColor}
        maxUnits={Math.floor(width / UNIT_WIDTH)}
      />
    </View>
  );
}

/** Width of the hours including the colon. */
const UNIT_WIDTH = 38;

const positionStyles: Record<Position, ViewStyle> = {
  Middle: { justifyContent: 'center', alignItems: 'center' },
  'Top Left': { justifyContent: 'flex-start', alignItems: 'flex-start' },
  'Top Right': { justifyContent: 'flex-start', alignItems: 'flex-end' },
  'Bottom Left': { justifyContent: 'flex-end', alignItems: 'flex-start' },
  'Bottom Right': { justifyContent: 'flex-end', alignItems: 'flex-end' },
};

const styles = StyleSheet.create({ overlay: { paddingVertical: 8, paddingHorizontal: 6 } });
