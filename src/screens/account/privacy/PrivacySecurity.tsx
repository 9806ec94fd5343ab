import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ConfirmDialog, Header, MainButton, palette, Screen } from '#/components';
import { WebPage } from '#/components/webPage/WebPage';
import { COMPONENT_NAME_COMMON } from '#/core/constants/componentKeys';
import { forEveryCountry } from '#/core/constants/countries';
import { SCREEN_NAME_SPLASH } from '#/core/constants/screens';
import { isolateLtr, formatList } from '#/core/format';
import { openUrl } from '#/core/links';
import { errorToast, successToast } from '#/core/report';
import { resetTo } from '#/core/routes';
import { type ByCountry, useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';

import { deleteAccount } from './deleteAccount';
import { findOpenOrdersAndReturns } from './findOpenOrdersAndReturns';

const defaults = {
  privacyAndSecurity: 'Privacy & Security',
  deleteMyAccount: 'DELETE MY ACCOUNT',
  deleteAccountTitle: 'DANGEROUS ZONE ACCOUNT DELETION',
  deleteAccountMessageNew: 'Are you SURE you want to delete your account?',
  cancel: 'Cancel',
  OK: '',
  deleteSuccessMessage: 'Deletion Completed',
};

const words = {
  en: {
    losses: 'You’ll also lose your wallet balance and points permanently.',
    remove: 'DELETE',
    underWay: (numbers: string) =>
      `You still have orders or returns in progress: ${numbers}. You won’t be able to track them here, and we can’t refund anything you paid in cash or from your wallet.`,
  },
  ar: {
    losses: 'سيُحذف أيضاً رصيد محفظتك ونقاطك، ولا يمكن استعادتها.',
    remove: 'حذف',
    underWay: (numbers: string) =>
      `لم يكتمل بعد: ${numbers}. لن تتمكن من متابعته هنا، ولن يمكن رد ما دفعته نقداً أو من محفظتك.`,
  },
};

type PrivacyPages = ByCountry<{ showPrivacyHtmlUrl?: string }>;
const noPages: PrivacyPages = {};
const pages = forEveryCountry(noPages);

/** What the retailer does with the customer's data, and the way to have it deleted. */
export function PrivacySecurity() {
  const texts = useTexts(SCREEN_NAME_SPLASH, COMPONENT_NAME_COMMON, defaults);
  const { country, language, authToken } = useAppSelector((state) => state.auth);
  const privacyPages = useConfig(SCREEN_NAME_SPLASH, COMPONENT_NAME_COMMON, pages);
  const address = privacyPages[country][language]?.showPrivacyHtmlUrl;
  const [isAsking, setAsking] = useState(false);
  const [underWay, setUnderWay] = useState<string[]>([]);
  const [isLookingUp, ask] = useAsyncAction(async () => {
    setUnderWay(await findOpenOrdersAndReturns());
    setAsking(true);
  });
  const question = [
    texts.deleteAccountMessageNew,
    words[language].losses,
    underWay.length > 0 && words[language].underWay(formatList(underWay.map(isolateLtr))),
  ];

  async function remove() {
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
            onPress={ask}
            processing={isLookingUp}
            style={styles.button}
          />
        ) : null
      }
    >
      <View style={styles.ground}>
        <View style={styles.curve} />
      </View>
      {address && (
        <WebPage url={address} label={texts.privacyAndSecurity} shouldOpenUrl={openOutside} />
      )}
      <ConfirmDialog
        visible={isAsking}
        title={texts.deleteAccountTitle}
        message={question.filter(Boolean).join('\n\n')}
        confirmLabel={texts.OK || words[language].remove}
        cancelLabel={texts.cancel}
        onConfirm={remove}
        onClose={() => setAsking(false)}
      />
    </Screen>
  );
}

function openOutside(address: string) {
  void openUrl(address);
  return false;
}

const styles = StyleSheet.create({
  ground: { backgroundColor: palette.grey },
  /** The white page begins with it. */
  curve: {
    height: 20,
    borderTopStartRadius: 20,
    borderTopEndRadius: 20,
    backgroundColor: palette.white,
  },
  button: { marginHorizontal: 16, marginVertical: 10 },
});
