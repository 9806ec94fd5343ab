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

const defaultSettings = { sections: [] as { title?: string }[] };
const defaultTexts = {
  areYouSure: 'Are you sure?',
  logoutWarning: 'Do you want to logout from this session?',
  cancel: 'Cancel',
  OK: '',
};

export function SignOut() {
  const [{ title = '' } = {}] = useTexts(
    SCREEN_NAME_MY_ACCOUNT,
    SIGN_OUT,
    defaultSettings,
  ).sections;
  const texts = useTexts(SCREEN_NAME_SPLASH, COMPONENT_NAME_COMMON, defaultTexts);
  const { ok } = useCommonStrings();
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  const [isDialogOpen, setDialogOpen] = useState(false);
  return (
    <>
      {isSignedIn && (
        <Touchable label={title} onPress={() => setDialogOpen(true)} style={styles.row}>
          <Icon name="power" size={20} color={palette.error} />
          <VelmoraText variant="xsmall" color={palette.error}>
            {title}
          </VelmoraText>
        </Touchable>
      )}
      <ConfirmDialog
        visible={isDialogOpen && isSignedIn}
        title={texts.areYouSure}
        message={texts.logoutWarning}
        confirmLabel={texts.OK || ok}
        cancelLabel={texts.cancel}
        onConfirm={signOut}
        onClose={() => setDialogOpen(false)}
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
