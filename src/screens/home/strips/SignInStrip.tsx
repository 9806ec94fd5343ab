/*
 * Slides a sign-in prompt into view for guests, a moment after the splash screen has gone.
 * `SignInStrip` decides if the prompt is mounted, and `SignInPrompt` holds the timing and the
 * dismissal in its own state. Signing in unmounts the prompt and so discards that state.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { IconButton, palette, Touchable, useCommonStrings, VelmoraText } from '#/components';
import { PAGE } from '#/core/constants/componentKeys/home';
import { COMPONENT_SIGN_IN_STRIP } from '#/core/constants/componentKeys';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { splashFinished } from '#/core/startup';
import { useConfig, useTexts } from '#/core/settings';
import { openSheet } from '#/core/sheets';
import { useAppSelector } from '#/core/store';
import { wait } from '#/core/wait';
import { usePresence } from '#/platform/motion';

const defaultConfig = { enableSignInStrip: false };

/** Prompts guests to sign in. Once dismissed, it stays hidden until the next sign-out. */
export function SignInStrip() {
  const isGuest = useAppSelector(({ auth }) => auth.isGuest);
  const { enableSignInStrip } = useConfig(SCREEN_NAME_HOME, PAGE, defaultConfig);
  return isGuest && enableSignInStrip ? <SignInPrompt /> : null;
}

const defaults = { updateDesc: 'Sign in to see personalized deals.', signIn: 'Sign In' };

/**
 * Kept apart from `SignInStrip` so that its state lasts just as long as the prompt is wanted: a
 * dismissal survives re-renders, and the next sign-out mounts a fresh prompt.
 */
function SignInPrompt() {
  const texts = useTexts(SCREEN_NAME_HOME, COMPONENT_SIGN_IN_STRIP, defaults);
  const strings = useCommonStrings();
  const [isVisible, setVisible] = useState(false);
  useEffect(() => {
    // Runs once per mount. After a later sign-out the splash promise has long been resolved, so
    // only the 1.8 seconds remain.
    void splashFinished.then(() => wait(1800)).then(() => setVisible(true));
  }, []);

  const { present, progress } = usePresence(isVisible, 800);
  // Tests `present` and not `isVisible`, which turns false at the press on close, before the strip
  // has faded out.
  if (!present) return null;
  // Overshoots slightly, then settles.
  const translateY = progress.interpolate({ inputRange: [0, 0.8, 1], outputRange: [100, -6, 0] });
  // `progress` drives both opacity and position: at 0.4 the strip is 47 points below its place, at
  // 0.8 it is 6 above, and at 1 it rests.
  return (
    <Animated.View style={[styles.strip, { opacity: progress, transform: [{ translateY }] }]}>
      <VelmoraText variant="xxs13" color={palette.white} style={styles.message}>
        {texts.updateDesc}
      </VelmoraText>
      <Touchable
        label={texts.signIn}
        onPress={() => openSheet('signIn')}
        hitSlop={4}
        style={styles.button}
      >
        <VelmoraText variant="xxs13" mediumText color={palette.white}>
          {texts.signIn}
        </VelmoraText>
      </Touchable>
      <IconButton
        icon="close"
        size={15}
        color={palette.white}
        label={strings.close}
        onPress={() => setVisible(false)}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  strip: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 5,
    backgroundColor: 'rgba(0, 0, 0, 0.75)',
  },
  message: { flex: 1 },
  button: {
    minHeight: 36,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 5,
    backgroundColor: palette.red,
  },
});
