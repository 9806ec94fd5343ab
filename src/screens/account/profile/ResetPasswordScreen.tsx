import { StyleSheet, View } from 'react-native';

import { Header, palette, Screen, useLanguage, VelmoraText } from '#/components';

const strings = {
  en: {
    title: 'Reset password',
    explanation: 'To reset your password, open the link in the email we sent you',
  },
  ar: {
    title: 'إعادة تعيين كلمة المرور',
    explanation: 'لاختيار كلمة مرور جديدة، يرجى فتح الرابط في رسالتنا الإلكترونية',
  },
};

/** Passwords are reset on the retailer’s website. This screen is only reachable by URL. */
export function ResetPasswordScreen() {
  const { title, explanation } = strings[useLanguage()];
  return (
    <Screen header={<Header label={title} />}>
      <View style={styles.middle}>
        <VelmoraText variant="T15" center color={palette.grey_4}>
          {explanation}
        </VelmoraText>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, justifyContent: 'center', padding: 40 },
});
