import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  Header,
  KeyBoardAwareView,
  palette,
  Screen,
  SmallButton,
  useLanguage,
  VelmoraText,
} from '#/components';
import { useAppSelector } from '#/core/store';

import { SignInPrompt } from '../SignInPrompt';

interface ProfilePageProps {
  title: string;
  subtitle?: string;
  /** Stands between the title and the white sheet. */
  intro?: ReactNode;
  /** What a guest gets by signing in. */
  signInMessage?: string;
  children: ReactNode;
}

const toSeeProfile = {
  en: 'Sign in to view and edit your profile.',
  ar: 'سجّل الدخول لعرض ملفك الشخصي وتعديله.',
};

/** A white sheet on grey ground, for customers alone. */
export function ProfilePage({ title, subtitle, intro, signInMessage, children }: ProfilePageProps) {
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  const language = useLanguage();
  return (
    <Screen
      header={<Header label={title} subLabel={subtitle} />}
      headerColor={GROUND}
      style={styles.ground}
    >
      {isSignedIn ? (
        <KeyBoardAwareView>
          {intro}
          <View style={styles.sheet}>{children}</View>
        </KeyBoardAwareView>
      ) : (
        <View style={styles.sheet}>
          <SignInPrompt message={signInMessage ?? toSeeProfile[language]} />
        </View>
      )}
    </Screen>
  );
}

interface ProfileSectionTitleProps {
  title: string;
  /** What can be done with the part. */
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

const GROUND = '#F6F6F8';

const styles = StyleSheet.create({
  ground: { backgroundColor: GROUND },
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
