import { Pressable, StyleSheet, Text, View } from 'react-native';

import type { FallbackScreenProps } from './types';

/** A message that covers its parent. Doesn’t depend on anything that may have failed to load. */
export const FallbackScreen = ({ text, action, onAction }: FallbackScreenProps) => (
  <View role="alert" style={styles.screen}>
    <Text style={styles.text}>{text}</Text>
    {action && (
      <Pressable accessibilityRole="button" onPress={onAction} style={styles.button}>
        <Text style={styles.text}>{action}</Text>
      </Pressable>
    )}
  </View>
);

const styles = StyleSheet.create({
  screen: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    padding: 24,
    backgroundColor: '#F7F2E8',
  },
  text: { fontFamily: 'sans-serif', fontSize: 16, color: '#333333', textAlign: 'center' },
  button: { paddingVertical: 12, paddingHorizontal: 32, borderWidth: 1, borderRadius: 4 },
});
