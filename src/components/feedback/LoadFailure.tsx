import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { getGenericErrorText } from '#/core/constants/errors';

import { SmallButton } from '../buttons/SmallButton';
import { useLanguage } from '../text/useLanguage';
import { useCommonStrings } from '../text/useCommonStrings';
import { VelmoraText } from '../text/VelmoraText';
import { useAccessibilityAnnouncement } from './useAccessibilityAnnouncement';

interface LoadFailureProps {
  onRetry: () => void;
  style?: StyleProp<ViewStyle>;
}

/** An error message with a retry button, for content that failed to load. */
export function LoadFailure({ onRetry, style }: LoadFailureProps) {
  const { tryAgain } = useCommonStrings();
  const message = getGenericErrorText(useLanguage());
  useAccessibilityAnnouncement(message, { announceOnMount: true });
  return (
    <View style={[styles.box, style]}>
      <VelmoraText variant="T15" center>
        {message}
      </VelmoraText>
      <SmallButton label={tryAgain} onPress={onRetry} extraStyle={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  button: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 24 },
});
