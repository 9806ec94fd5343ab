import type { StyleProp, ViewStyle } from 'react-native';

import { goBack } from '#/core/routes';

import { useCommonStrings } from '../text/useCommonStrings';
import { IconButton } from '../touch/IconButton';

interface BackButtonProps {
  /** Goes back to the previous screen by default. */
  onPress?: () => void;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

export function BackButton({ onPress, size = 18, style }: BackButtonProps) {
  const { back } = useCommonStrings();
  return (
    <IconButton
      icon="back"
      label={back}
      size={size}
      weight={2}
      onPress={onPress ?? goBack}
      style={style}
    />
  );
}
