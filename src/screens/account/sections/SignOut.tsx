import { useState } from 'react';
import { StyleSheet } from 'react-native';

import {
  ConfirmDialog,
  Icon,
  palette,
  Touchable,
  useCommonStrings,
  VelmoraText,
} from '#/components';
import { COMPONENT_NAME_COMMON, SIGN_OUT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_ACCOUNT, SCREEN_NAME_SPLASH } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { signOut } from '../signOut';

const row = { sections: [] as { title?: string }[] };
const question = {
  areYouSure: 'Are you sure?',
  logoutWarning: 'Do you want to logout from this session?',
  cancel: 'Cancel',
  OK: '',
};

export function SignOut() {
  const [{ title = '' } = {}] = useTexts(SCREEN_NAME_MY_ACCOUNT, SIGN_OUT, row).sections;
  const texts = useTexts(SCREEN_NAME_SPLASH, COMPONENT_NAME_COMMON, question);
  const { ok } = useCommonStrings();
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  const [isAsking, setAsking] = useState(false);
  return (
    <>
      {isSignedIn && (
        <Touchable label={title} onPress={() => setAsking(true)} style={styles.row}>
          <Icon name="power" size={20} color={palette.error} />
          <VelmoraText variant="xsmall" color={palette.error}>
            {title}
          </VelmoraText>
        </Touchable>
      )}
      <ConfirmDialog
        visible={isAsking && isSignedIn}
        title={texts.areYouSure}
        message={texts.logoutWarning}
        confirmLabel={texts.OK || ok}
        cancelLabel={texts.cancel}
        onConfirm={signOut}
        onClose={() => setAsking(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 56,
    paddingHorizontal: 16,
  },
});
