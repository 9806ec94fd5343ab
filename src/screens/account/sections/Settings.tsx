import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  Flag,
  Icon,
  InsetSeperator,
  palette,
  Touchable,
  useLanguage,
  VelmoraImage,
  VelmoraText,
} from '#/components';
import { SETTINGS } from '#/core/constants/componentKeys';
import { countryList, getCountryName } from '#/core/constants/countries';
import { SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { navigate } from '#/core/routes';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';

import { switchLanguage } from '../switchLanguage';
import { getSiteUrl } from '../webPage/siteUrl';
import { HeaderCard } from './HeaderCard';
import { tileIcons } from './tileIcons';

interface SettingsSection {
  /** Other types open a page of the website. */
  type?: 'language' | 'country' | (string & {});
  id: string;
  title?: string;
  icon?: string;
}

const defaultTexts = {
  sections: [] as SettingsSection[],
  settingsTitle: '',
  settingsSeperator: true,
};

export function Settings() {
  const texts = useTexts(SCREEN_NAME_MY_ACCOUNT, SETTINGS, defaultTexts);
  const isGuest = useAppSelector((state) => !state.auth.authToken);
  return (
    <>
      {isGuest && <Top />}
      <HeaderCard label={texts.settingsTitle} />
      {texts.sections.map((section, index) => {
        const Row = rowsByType[section.type ?? ''] ?? PageRow;
        return (
          <View key={section.id}>
            {index > 0 && <InsetSeperator />}
            <Row {...section} />
          </View>
        );
      })}
      {texts.settingsSeperator && <InsetSeperator bold />}
    </>
  );
}

/** Rounds the panel’s top corners, against the grey band above it. */
const Top = () => (
  <View style={styles.top}>
    <View style={styles.topCorners} />
  </View>
);

const rowsByType: Partial<Record<string, typeof PageRow>> = {
  language: LanguageRow,
  country: CountryRow,
};

const languages = [
  { code: 'ar', name: 'العربية' },
  { code: 'en', name: 'English' },
] as const;

function LanguageRow({ id, title = '' }: SettingsSection) {
  const current = useLanguage();
  const otherLanguage = languages.find(({ code }) => code !== current);
  const [, handleSwitch] = useAsyncAction(switchLanguage);
  return (
    <View style={styles.row}>
      <RowStart icon={<SettingIcon id={id} />} title={title} />
      <Touchable
        label={otherLanguage?.name ?? ''}
        onPress={handleSwitch}
        hitSlop={8}
        style={styles.pill}
      >
        {languages.map(({ code, name }) => (
          <View key={code} style={[styles.language, code === current && styles.currentLanguage]}>
            <VelmoraText variant="T13">{name}</VelmoraText>
          </View>
        ))}
      </Touchable>
    </View>
  );
}

function CountryRow({ id, title = '' }: SettingsSection) {
  const { country, language } = useAppSelector((state) => state.auth);
  const record = countryList.find(({ isoCode }) => isoCode === country) ?? countryList[0];
  const name = record && getCountryName(record, language);
  return (
    <Touchable
      label={`${title}: ${name}`}
      onPress={() => navigate('ChooseCountry', { startingScreen: 'settings' })}
      style={styles.row}
    >
      <RowStart icon={<SettingIcon id={id} />} title={title} />
      {record && <Flag shapes={record.icon} size={24} />}
      <Icon name="chevronEnd" size={16} />
    </Touchable>
  );
}

function PageRow({ id, title = '', icon }: SettingsSection) {
  return (
    <Touchable
      label={title}
      onPress={() => navigate('MY_ACCOUNT_WEB_VIEW', { url: getSiteUrl(`my-account/${id}`) })}
      style={styles.row}
    >
      <RowStart icon={icon && <VelmoraImage uri={icon} width={22} height={22} />} title={title} />
      <Icon name="chevronEnd" size={16} />
    </Touchable>
  );
}

const RowStart = ({ icon, title }: { icon: ReactNode; title: string }) => (
  <>
    <View style={styles.icon}>{icon}</View>
    <VelmoraText variant="xsmall" flex>
      {title}
    </VelmoraText>
  </>
);

function SettingIcon({ id }: { id: string }) {
  const iconName = tileIcons[id];
  return iconName && <Icon name={iconName} size={22} weight={1.4} />;
}

const CORNER = 16;

const styles = StyleSheet.create({
  // The title starts inside the rounded part, as in the other sections.
  top: { marginBottom: -CORNER, backgroundColor: palette.grey_10 },
  topCorners: {
    height: CORNER,
    borderTopStartRadius: CORNER,
    borderTopEndRadius: CORNER,
    backgroundColor: palette.white,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 16,
  },
  icon: { width: 24, alignItems: 'center' },
  pill: { flexDirection: 'row', padding: 3, borderRadius: 18, backgroundColor: palette.grey_10 },
  language: { justifyContent: 'center', minHeight: 30, paddingHorizontal: 12, borderRadius: 15 },
  currentLanguage: { backgroundColor: palette.white },
});
