import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ConfirmDialog, Header, MainButton, palette, Screen } from '#/components';
import { WebPage } from '#/components/webPage/WebPage';
import { COMPONENT_NAME_COMMON } from '#/core/constants/componentKeys';
import { forEveryCountry } from '#/core/constants/countries';
import { SCREEN_NAME_SPLASH } from '#/core/constants/screens';
import { openUrl } from '#/core/links';
import { errorToast, successToast } from '#/core/report';
import { resetTo } from '#/core/routes';
import { type ByCountry, useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { deleteAccount } from './deleteAccount';

const defaultTexts = {
  privacyAndSecurity: 'Privacy & Security',
  deleteMyAccount: 'DELETE MY ACCOUNT',
  deleteAccountTitle: 'DANGEROUS ZONE ACCOUNT DELETION',
  deleteAccountMessageNew: 'Are you SURE you want to delete your account?',
  cancel: 'Cancel',
  OK: '',
  deleteSuccessMessage: 'Deletion Completed',
};

const strings = {
  en: {
    lossWarning:
      'You’ll also lose your points, your wallet balance and any refunds on their way to it permanently.',
    confirmDelete: 'DELETE',
  },
  ar: {
    lossWarning:
      'سيُحذف أيضاً رصيد محفظتك ونقاطك وأي مبالغ مستردة في طريقها إلى محفظتك، ولا يمكن استعادتها.',
    confirmDelete: 'حذف',
  },
};

type PrivacyPages = ByCountry<{ showPrivacyHtmlUrl?: string }>;
const emptyPages: PrivacyPages = {};
const defaultConfig = forEveryCountry(emptyPages);

/** The privacy policy, with a button to delete the account. */
export function PrivacySecurity() {
  const texts = useTexts(SCREEN_NAME_SPLASH, COMPONENT_NAME_COMMON, defaultTexts);
  const { country, language, authToken } = useAppSelector((state) => state.auth);
  const privacyPages = useConfig(SCREEN_NAME_SPLASH, COMPONENT_NAME_COMMON, defaultConfig);
  const url = privacyPages[country][language]?.showPrivacyHtmlUrl;
  const [isDialogOpen, setDialogOpen] = useState(false);

  async function handleDelete() {
    if (!(await deleteAccount())) return errorToast();
    successToast(texts.deleteSuccessMessage);
    resetTo('App');
  }

  return (
    <Screen
      header={<Header label={texts.privacyAndSecurity} />}
      headerColor={palette.grey}
      footer={
        authToken ? (
          <MainButton
            label={texts.deleteMyAccount}
            backgroundColor={palette.error}
            onPress={() => setDialogOpen(true)}
            style={styles.button}
          />
        ) : null
      }
    >
      <View style={styles.background}>
        <View style={styles.curve} />
      </View>
      {url && <WebPage url={url} label={texts.privacyAndSecurity} shouldOpenUrl={openOutside} />}
      <ConfirmDialog
        visible={isDialogOpen}
        title={texts.deleteAccountTitle}
        message={`${texts.deleteAccountMessageNew}\n\n${strings[language].lossWarning}`}
        confirmLabel={texts.OK || strings[language].confirmDelete}
        cancelLabel={texts.cancel}
        onConfirm={handleDelete}
        onClose={() => setDialogOpen(false)}
      />
    </Screen>
  );
}

function openOutside(url: string) {
  void openUrl(url);
  return false;
}

const styles = StyleSheet.create({
  background: { backgroundColor: palette.grey },
  /** The rounded top of the white page. */
  curve: {
    height: 20,
    borderTopStartRadius: 20,
    borderTopEndRadius: 20,
    backgroundColor: palette.white,
  },
  button: { marginHorizontal: 16, marginVertical: 10 },
});
