import type { ReactNode } from 'react';
import { View } from 'react-native';

import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import type { Gradient as GradientRecord, PageRow } from '#/core/records/content';
import { useConfig } from '#/core/settings';
import { Gradient, type GradientProps } from '#/platform/gradient';

const defaultConfig = {
  showGradient: false,
  /** By row type. */
  gradientWrapperStyles: {} as Record<string, object | undefined>,
};

/** Renders the background gradient of a row, if it has a valid one. */
export function RowGradient({ rowData, children }: { rowData: PageRow; children: ReactNode }) {
  const { showGradient, gradientWrapperStyles } = useConfig(SCREEN_NAME_HOME, PAGE, defaultConfig);
  const gradient = rowData.widgetContainerGradientStyleMobile?.background;
  if (!showGradient || !gradient || !isValidGradient(gradient)) return children;
  return (
    <View style={gradientWrapperStyles[rowData.type ?? '']}>
      <Gradient colors={gradient.colors} locations={gradient.locations} angle={getAngle(gradient)}>
        {children}
      </Gradient>
    </View>
  );
}

type ValidGradient = GradientRecord & Pick<GradientProps, 'colors' | 'locations'>;

const isValidGradient = (gradient: GradientRecord): gradient is ValidGradient =>
  (gradient.colors?.length ?? 0) > 1 &&
  gradient.colors!.every((color) => /^#([\da-f]{3}){1,2}$/i.test(color));

/** The CMS delivers either an angle or a start and end point. */
function getAngle({ useAngle, angle, start, end }: GradientRecord) {
  if (useAngle) return angle;
  const from = start ?? { x: 0.5, y: 0 };
  const to = end ?? { x: 0.5, y: 1 };
  return (Math.atan2(to.x - from.x, from.y - to.y) * 180) / Math.PI;
}
