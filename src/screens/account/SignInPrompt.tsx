import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SmallButton, useLanguage, VelmoraText } from '#/components';
import { Illustration } from '#/components/illustration/Illustration';
import { openSheet } from '#/core/sheets';

const label = { en: 'Sign in', ar: 'تسجيل الدخول' };
const message = { en: 'Sign in to continue', ar: 'سجّل الدخول للمتابعة' };

interface SignInPromptProps {
  /** Further options for guests. */
  children?: ReactNode;
}

/** Shown to guests instead of content that requires an account. */
export function SignInPrompt({ children }: SignInPromptProps) {
  const language = useLanguage();
  return (
    <View style={styles.message}>
      <Illustration name="emptyOrders" size={150} />
      <VelmoraText variant="T16" center>
        {message[language]}
      </VelmoraText>
      <SmallButton label={label[language]} onPress={() => openSheet('signIn')} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  message: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
});
