import { StyleSheet } from 'react-native';

import { MainButton } from '#/components';
import { AUTH_BUTTON } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';
import { openSheet } from '#/core/sheets';
import { useAppSelector } from '#/core/store';

/** The sign-in button for guests, fixed below the content. */
export function LogoutView() {
  const { label } = useTexts(SCREEN_NAME_MY_ACCOUNT, AUTH_BUTTON, { label: '' });
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  if (isSignedIn) return null;
  return <MainButton label={label} onPress={() => openSheet('signIn')} style={styles.button} />;
}

const styles = StyleSheet.create({ button: { marginHorizontal: 16, marginVertical: 10 } });
