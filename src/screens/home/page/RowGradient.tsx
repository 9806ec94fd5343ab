import type { ReactNode } from 'react';
import { View } from 'react-native';

import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import type { Gradient as GradientRecord, PageRow } from '#/core/records/content';
import { useConfig } from '#/core/settings';
import { Gradient, type GradientProps } from '#/platform/gradient';

const switches = {
  showGradient: false,
  /** By the type of the row. */
  gradientWrapperStyles: {} as Record<string, object | undefined>,
};

/** The colours behind a row, for rows that have some. */
export function RowGradient({ rowData, children }: { rowData: PageRow; children: ReactNode }) {
  const { showGradient, gradientWrapperStyles } = useConfig(SCREEN_NAME_HOME, PAGE, switches);
  const gradient = rowData.widgetContainerGradientStyleMobile?.background;
  if (!showGradient || !gradient || !canBeDrawn(gradient)) return children;
  return (
    <View style={gradientWrapperStyles[rowData.type ?? '']}>
      <Gradient colors={gradient.colors} locations={gradient.locations} angle={angleOf(gradient)}>
        {children}
      </Gradient>
    </View>
  );
}

type Drawable = GradientRecord & Pick<GradientProps, 'colors' | 'locations'>;

const canBeDrawn = (gradient: GradientRecord): gradient is Drawable =>
  (gradient.colors?.length ?? 0) > 1 &&
  gradient.colors!.every((color) => /^#([\da-f]{3}){1,2}$/i.test(color));

/** Editors write either an angle or the points between which the colours run. */
function angleOf({ useAngle, angle, start, end }: GradientRecord) {
  if (useAngle) return angle;
  const from = start ?? { x: 0.5, y: 0 };
  const to = end ?? { x: 0.5, y: 1 };
  return (Math.atan2(to.x - from.x, from.y - to.y) * 180) / Math.PI;
}
