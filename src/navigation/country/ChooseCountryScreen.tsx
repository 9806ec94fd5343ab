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

const questions = {
  changeCountry: 'Change Country',
  warningChangeCountryUser: 'Would you like to proceed?',
  warningChangeCountry: 'You may loose your current shopping cart! Would you like to proceed?',
  cancel: 'Cancel',
  OK: '',
};

/** The store country: asked for at the first start, changed from the settings later on. */
export function ChooseCountryScreen() {
  const { startingScreen = SCREEN_NAME_SPLASH } = useParams<'ChooseCountry'>();
  const texts = useTexts(SCREEN_NAME_SPLASH, COMPONENT_NAME_COMMON, questions);
  const { ok } = useCommonStrings();
  const { country, language, authToken } = useAppSelector(({ auth }) => auth);
  const [asked, setAsked] = useState<CountryRecord>();
  const [chosen, setChosen] = useState<CountryRecord>();
  const isChange = startingScreen === 'settings';

  useEffect(reportView, []);
  // Without a country they lead nowhere yet.
  useEffect(() => (isChange ? undefined : keepLinks()), [isChange]);

  const openShop = () => resetTo('App', { comingFrom: SCREEN_CHOOSE_COUNTRY, startingScreen });

  async function change(to: CountryRecord) {
    setAsked(undefined);
    setChosen(to);
    try {
      await changeCountry(to);
      openShop();
    } catch (error) {
      logError(error);
      setChosen(undefined);
    }
  }

  function handleCountryData(countryFound: CountryRecord) {
    if (chosen) return;
    if (!isChange) void change(countryFound);
    else if (countryFound.isoCode === country) openShop();
    else setAsked(countryFound);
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
            isBusy={record === chosen}
            onPress={() => {
              reportChoice(record);
              handleCountryData(record);
            }}
          />
        ))}
        <AlertModal
          visible={asked !== undefined}
          header={texts.changeCountry}
          description={authToken ? texts.warningChangeCountryUser : texts.warningChangeCountry}
          cancelButton={{ enabled: true, label: texts.cancel }}
          mainButton={{ enabled: true, label: texts.OK || ok }}
          mainButtonPress={() => asked && change(asked)}
          onClose={() => setAsked(undefined)}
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

function keepLinks() {
  links.getInitialLink().then((link) => {
    if (link) void storeDeepLinkData(link);
  }, logError);
  return links.addListener(storeDeepLinkData);
}

function reportView() {
  const arrival = { previous_screen: '', is_deferred_deeplink: '' };
  reportScreen(EVENT_NAME_SCREEN_VIEW, SCREEN_CHOOSE_COUNTRY, arrival);
}

const reportChoice = ({ isoCode: country }: CountryRecord) =>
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
