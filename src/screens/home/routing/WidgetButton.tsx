import type { ViewStyle } from 'react-native';

import { palette, Touchable, useFrameSize, VelmoraText } from '#/components';
import type { PageWidget, WidgetButton as Button } from '#/core/records/content';

import { toTargetMode, openTarget } from './targets';

interface WidgetButtonProps {
  button: Button;
  banner: PageWidget;
}

export function WidgetButton({ button, banner }: WidgetButtonProps) {
  const { width } = useFrameSize();
  const { buttonText = '', buttonUrl, buttonTargetMode, widgetButtonStyleJson } = button;
  const { container, label } = widgetButtonStyleJson?.app ?? {};
  return (
    <Touchable
      label={buttonText}
      hitSlop={7}
      onPress={() => openTarget(toTargetMode(buttonTargetMode), { link: buttonUrl, banner })}
      style={[box, { minWidth: width / 3 }, container]}
    >
      <VelmoraText variant="xxsmall" center color={palette.white} style={label}>
        {buttonText}
      </VelmoraText>
    </Touchable>
  );
}

const box: ViewStyle = {
  height: 30,
  marginEnd: 6,
  marginBottom: 6,
  paddingHorizontal: 12,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: 6,
  backgroundColor: palette.black_2,
};
