import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { GeneralSeperator } from '#/components';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { useConfig } from '#/core/settings';

const switches = {
  enableTopBorder: false,
  enableBottomBorder: false,
  extraWrapperStyle: undefined as ViewStyle | undefined,
};

const withBand = { ...switches, enableTopBorder: true };

interface SectionFrameProps {
  /** The section's key, under which its settings are delivered. */
  name: string;
  /** It has a band above it unless its settings say otherwise. */
  hasTopBorder?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The box of a section, with the bands and the look that its settings ask for. */
export function SectionFrame({ name, hasTopBorder = false, style, children }: SectionFrameProps) {
  const { enableTopBorder, enableBottomBorder, extraWrapperStyle } = useConfig(
    SCREEN_NAME_PDP,
    name,
    hasTopBorder ? withBand : switches,
  );
  return (
    <>
      {enableTopBorder && <GeneralSeperator />}
      <View style={[style, extraWrapperStyle]}>{children}</View>
      {enableBottomBorder && <GeneralSeperator />}
    </>
  );
}
