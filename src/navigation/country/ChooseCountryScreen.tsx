import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import {
  AlertModal,
  BackButton,
  Flag,
  Loader,
  Screen,
  ScreenTitle,
  Touchable,
  useFrameSize,
  useCommonStrings,
  VelmoraText,
} from '#/components';
import { reportScreen } from '#/core/analytics';
import { COMPONENT_NAME_COMMON } from '#/core/constants/componentKeys';
import { countryList, getCountryName, type CountryRecord } from '#/core/constants/countries';
import { EVENT_NAME_SCREEN_VIEW } from '#/core/constants/events';
import { SCREEN_CHOOSE_COUNTRY, SCREEN_NAME_SPLASH } from '#/core/constants/screens';
import { logError } from '#/core/report';
import { resetTo, useParams } from '#/core/routes';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { links } from '#/platform/links';

import { storeDeepLinkData } from '../links/storedLink';
import { changeCountry } from './changeCountry';

const defaultTexts = {
  changeCountry: 'Change Country',
  warningChangeCountryUser: 'Would you like to proceed?',
  warningChangeCountry: 'You may loose your current shopping cart! Would you like to proceed?',
  cancel: 'Cancel',
  OK: '',
};

/** Selects the store country, at the first start or from the settings. */
export function ChooseCountryScreen() {
  const { startingScreen = SCREEN_NAME_SPLASH } = useParams<'ChooseCountry'>();
  const texts = useTexts(SCREEN_NAME_SPLASH, COMPONENT_NAME_COMMON, defaultTexts);
  const { ok } = useCommonStrings();
  const { country, language, authToken } = useAppSelector(({ auth }) => auth);
  const [countryToConfirm, setCountryToConfirm] = useState<CountryRecord>();
  const [selected, setSelected] = useState<CountryRecord>();
  const isChange = startingScreen === 'settings';

  useEffect(reportView, []);
  // Links can only be followed once a country is selected.
  useEffect(() => (isChange ? undefined : storeLinks()), [isChange]);

  const openShop = () => resetTo('App', { comingFrom: SCREEN_CHOOSE_COUNTRY, startingScreen });

  async function applyCountry(to: CountryRecord) {
    setCountryToConfirm(undefined);
    setSelected(to);
    try {
      await changeCountry(to);
      openShop();
    } catch (error) {
      logError(error);
      setSelected(undefined);
    }
  }

  function handleCountryData(countryFound: CountryRecord) {
    if (selected) return;
    if (!isChange) void applyCountry(countryFound);
    else if (countryFound.isoCode === country) openShop();
    else setCountryToConfirm(countryFound);
  }

  return (
    <Screen>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        {isChange && (
          <View style={styles.back}>
            <BackButton />
          </View>
        )}
        <ScreenTitle style={styles.title}>{title[language]}</ScreenTitle>
        {countryList.map((record) => (
          <CountryRow
            key={record.isoCode}
            record={record}
            name={getCountryName(record, language)}
            isBusy={record === selected}
            onPress={() => {
              reportSelection(record);
              handleCountryData(record);
            }}
          />
        ))}
        <AlertModal
          visible={countryToConfirm !== undefined}
          header={texts.changeCountry}
          description={authToken ? texts.warningChangeCountryUser : texts.warningChangeCountry}
          cancelButton={{ enabled: true, label: texts.cancel }}
          mainButton={{ enabled: true, label: texts.OK || ok }}
          mainButtonPress={() => countryToConfirm && applyCountry(countryToConfirm)}
          onClose={() => setCountryToConfirm(undefined)}
        />
      </ScrollView>
    </Screen>
  );
}

function CountryRow({
  record,
  name,
  isBusy,
  onPress,
}: {
  record: CountryRecord;
  name: string;
  isBusy: boolean;
  onPress: () => void;
}) {
  const { width } = useFrameSize();
  return (
    <Touchable
      label={name}
      activeOpacity={1}
      onPress={onPress}
      style={[styles.row, { width: width - 110 }]}
    >
      <View style={styles.flag}>
        <Flag shapes={record.icon} />
      </View>
      <VelmoraText color="#0009">{name}</VelmoraText>
      {isBusy && (
        <View style={styles.loader}>
          <Loader color="#B00009" />
        </View>
      )}
    </Touchable>
  );
}

function storeLinks() {
  links.getInitialLink().then((link) => {
    if (link) void storeDeepLinkData(link);
  }, logError);
  return links.addListener(storeDeepLinkData);
}

function reportView() {
  const params = { previous_screen: '', is_deferred_deeplink: '' };
  reportScreen(EVENT_NAME_SCREEN_VIEW, SCREEN_CHOOSE_COUNTRY, params);
}

const reportSelection = ({ isoCode: country }: CountryRecord) =>
  reportScreen('Choose_Country', SCREEN_CHOOSE_COUNTRY, { country });

const title = { en: 'Select your country', ar: 'اختر بلدك' };

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 20 },
  title: { fontSize: 25, fontWeight: '400', color: '#000', marginBottom: 25 },
  row: {
    height: 55,
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 15,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: '#0004',
    backgroundColor: '#f3f1ed',
  },
  back: { position: 'absolute', top: 22, start: 22 },
  flag: { marginStart: 10, marginEnd: 30 },
  loader: { position: 'absolute', end: 20, top: 0, bottom: 0 },
});
