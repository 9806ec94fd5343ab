import { type StyleProp, View, type ViewStyle } from 'react-native';

import { toUserMessage } from '#/core/constants/errors';

import { useAccessibilityAnnouncement } from '../feedback/useAccessibilityAnnouncement';
import { Text } from '../text/Text';
import { useFonts } from '../text/useFonts';
import { useLanguage } from '../text/useLanguage';

interface ErrorTextMesageProps {
  errorMessage?: string;
  size?: number;
  color?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The error message below a field, announced when it appears. */
export function ErrorTextMesage(props: ErrorTextMesageProps) {
  const { regular } = useFonts();
  const message = toUserMessage(props.errorMessage ?? '', useLanguage());
  useAccessibilityAnnouncement(message, { announceOnMount: true });
  return (
    <View style={[{ width: '100%', paddingTop: 3 }, props.containerStyle]}>
      <Text size={props.size ?? 10} color={props.color ?? '#DD1B28'} style={regular}>
        {message}
      </Text>
    </View>
  );
}
