/*
 * Fills the screen with a picture, a reason and a button that opens the sign-in sheet, in the
 * language of the app.
 */
import { StyleSheet, View } from 'react-native';

import { SmallButton, useLanguage, VelmoraText } from '#/components';
import { Illustration } from '#/components/illustration/Illustration';
import { openSheet } from '#/core/sheets';

/**
 * Both languages need the same keys, as the component picks one entry and reads `signIn` and `why`
 * from it.
 */
const words = {
  en: { signIn: 'Sign in', why: 'Sign in to see your orders' },
  ar: { signIn: 'تسجيل الدخول', why: 'سجّل الدخول لعرض طلباتك' },
};

/** Links from mails and receipts reach customers who are not signed in, too. */
export function SignInFirst() {
  const { signIn, why } = words[useLanguage()];
  return (
    <View style={styles.message}>
      <Illustration name="emptyOrders" size={150} />
      <VelmoraText variant="T16" center>
        {why}
      </VelmoraText>
      <SmallButton label={signIn} onPress={() => openSheet('signIn')} />
    </View>
  );
}

const styles = StyleSheet.create({
  message: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
});
