import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Header, KeyBoardAwareView, palette, Screen, SmallButton, VelmoraText } from '#/components';
import { useAppSelector } from '#/core/store';

import { SignInPrompt } from '../SignInPrompt';

interface ProfilePageProps {
  title: string;
  subtitle?: string;
  /** Shown between the title and the white sheet. */
  intro?: ReactNode;
  children: ReactNode;
}

/** A white sheet on a grey background. Guests see a sign-in prompt instead. */
export function ProfilePage({ title, subtitle, intro, children }: ProfilePageProps) {
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  return (
    <Screen
      header={<Header label={title} subLabel={subtitle} />}
      headerColor={BACKGROUND}
      style={styles.background}
    >
      {isSignedIn ? (
        <KeyBoardAwareView>
          {intro}
          <View style={styles.sheet}>{children}</View>
        </KeyBoardAwareView>
      ) : (
        <View style={styles.sheet}>
          <SignInPrompt />
        </View>
      )}
    </Screen>
  );
}

interface ProfileSectionTitleProps {
  title: string;
  button?: string;
  onPress?: () => void;
}

export const ProfileSectionTitle = ({ title, button, onPress }: ProfileSectionTitleProps) => (
  <View style={styles.title}>
    <VelmoraText variant="T14" mediumText flex accessibilityRole="header">
      {title}
    </VelmoraText>
    {button && <SmallButton label={button} onPress={onPress} />}
  </View>
);

const BACKGROUND = '#F6F6F8';

const styles = StyleSheet.create({
  background: { backgroundColor: BACKGROUND },
  sheet: {
    flexGrow: 1,
    gap: 16,
    padding: 16,
    borderTopStartRadius: 20,
    borderTopEndRadius: 20,
    backgroundColor: palette.white,
  },
  title: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 40 },
});
