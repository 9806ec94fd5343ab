import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { GeneralSeperator } from '#/components';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { useConfig } from '#/core/settings';

const defaultConfig = {
  enableTopBorder: false,
  enableBottomBorder: false,
  extraWrapperStyle: undefined as ViewStyle | undefined,
};

const defaultConfigWithTopBorder = { ...defaultConfig, enableTopBorder: true };

interface SectionFrameProps {
  /** The section’s key in the settings. */
  name: string;
  /** Shows a separator above the section, unless the settings disable it. */
  hasTopBorder?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Applies the separators and styles from the section’s settings. */
export function SectionFrame({ name, hasTopBorder = false, style, children }: SectionFrameProps) {
  const { enableTopBorder, enableBottomBorder, extraWrapperStyle } = useConfig(
    SCREEN_NAME_PDP,
    name,
    hasTopBorder ? defaultConfigWithTopBorder : defaultConfig,
  );
  return (
    <>
      {enableTopBorder && <GeneralSeperator />}
      <View style={[style, extraWrapperStyle]}>{children}</View>
      {enableBottomBorder && <GeneralSeperator />}
    </>
  );
}
