import { Pressable, StyleSheet, Text, View } from 'react-native';

import { localisation } from '#/platform/localisation';

const words = {
  en: { problem: 'The shop could not be opened', tryAgain: 'Try again' },
  ar: { problem: 'تعذّر فتح المتجر', tryAgain: 'حاول مرة أخرى' },
};

/** Stands where the shop should be, drawn without anything that may be what could not be loaded. */
export function ClosedShop({ onRetry }: { onRetry: () => void }) {
  const { problem, tryAgain } = words[localisation.isRightToLeft ? 'ar' : 'en'];
  return (
    <View role="alert" style={styles.screen}>
      <Text style={styles.text}>{problem}</Text>
      <Pressable accessibilityRole="button" onPress={onRetry} style={styles.button}>
        <Text style={styles.text}>{tryAgain}</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    padding: 24,
    backgroundColor: '#F7F2E8',
  },
  text: { fontFamily: 'sans-serif', fontSize: 16, color: '#333333', textAlign: 'center' },
  button: { paddingVertical: 12, paddingHorizontal: 32, borderWidth: 1, borderRadius: 4 },
});
