import {
  AndroidHaptics,
  ImpactFeedbackStyle,
  NotificationFeedbackType,
  impactAsync,
  notificationAsync,
  performAndroidHapticsAsync,
} from 'expo-haptics';
import { Platform, Vibration } from 'react-native';

export type HapticKind = 'notificationSuccess' | 'notificationError' | 'impactHeavy' | 'soft';

export interface HapticOptions {
  /** Vibrates if the device doesn’t support haptics. */
  enableVibrateFallback?: boolean;
  /** Plays even if touch feedback is turned off in the system settings. */
  ignoreAndroidSystemSettings?: boolean;
}

const effects: Record<HapticKind, { android: AndroidHaptics; play: () => Promise<void> }> = {
  notificationSuccess: {
    android: AndroidHaptics.Confirm,
    play: () => notificationAsync(NotificationFeedbackType.Success),
  },
  notificationError: {
    android: AndroidHaptics.Reject,
    play: () => notificationAsync(NotificationFeedbackType.Error),
  },
  impactHeavy: {
    android: AndroidHaptics.Long_Press,
    play: () => impactAsync(ImpactFeedbackStyle.Heavy),
  },
  soft: {
    android: AndroidHaptics.Keyboard_Tap,
    play: () => impactAsync(ImpactFeedbackStyle.Soft),
  },
};

export const haptics = {
  trigger(kind: HapticKind, options: HapticOptions = {}) {
    const { android, play } = effects[kind];
    const usesSystemSetting = Platform.OS === 'android' && !options.ignoreAndroidSystemSettings;
    const feedback = usesSystemSetting ? performAndroidHapticsAsync(android) : play();
    feedback.catch(() => options.enableVibrateFallback && Vibration.vibrate());
  },
};
