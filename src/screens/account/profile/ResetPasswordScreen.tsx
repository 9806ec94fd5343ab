import { StyleSheet, View } from 'react-native';

import { Header, palette, Screen, useLanguage, VelmoraText } from '#/components';

const words = {
  en: {
    title: 'Reset password',
    explanation: 'To reset your password, open the link in the email we sent you',
  },
  ar: {
    title: 'إعادة تعيين كلمة المرور',
    explanation: 'لاختيار كلمة مرور جديدة، يرجى فتح الرابط في رسالتنا الإلكترونية',
  },
};

/** Passwords are reset on the retailer's site. No screen leads here, only an address may. */
export function ResetPasswordScreen() {
  const { title, explanation } = words[useLanguage()];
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
