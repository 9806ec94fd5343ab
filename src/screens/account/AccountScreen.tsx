import { ScrollView, StyleSheet } from 'react-native';

import {
  Icon,
  type IconName,
  MainButton,
  palette,
  Screen,
  Touchable,
  useLanguage,
  VelmoraText,
} from '#/components';
import { countryName, getCountryData } from '#/core/constants/countries';
import { navigate } from '#/core/routes';
import { openSheet } from '#/core/sheets';
import { store, useAppSelector } from '#/core/store';
import { setLanguage } from '#/core/store/auth';
import { useBusy } from '#/core/useBusy';
import { localisation } from '#/platform/localisation';
import { restart } from '#/platform/updates';
import { signOutCustomer } from '#/services/session';

const words = {
  en: {
    title: 'My account',
    signIn: 'Sign in or sign up',
    orders: 'My orders',
    country: 'Country',
    language: 'العربية',
    signOut: 'Sign out',
  },
  ar: {
    title: 'حسابي',
    signIn: 'سجّل الدخول أو أنشئ حساباً',
    orders: 'طلباتي',
    country: 'البلد',
    language: 'English',
    signOut: 'تسجيل الخروج',
  },
};

/** Who is shopping, their orders, and the country and language of the shop. */
export function AccountScreen() {
  const { country, authToken, userProfile } = useAppSelector((state) => state.auth);
  const language = useLanguage();
  const texts = words[language];
  const shop = getCountryData({ country });
  const [, signOut] = useBusy(signOutCustomer);
  return (
    <Screen
      header={
        <VelmoraText
          variant="medium"
          mediumText
          center
          accessibilityRole="header"
          style={styles.title}
        >
          {texts.title}
        </VelmoraText>
      }
    >
      <ScrollView contentContainerStyle={styles.rows}>
        {authToken ? (
          <VelmoraText variant="medium" mediumText>
            {[userProfile?.firstName, userProfile?.lastName].filter(Boolean).join(' ')}
          </VelmoraText>
        ) : (
          <MainButton label={texts.signIn} onPress={() => openSheet('signIn')} />
        )}
        {authToken ? (
          <Row icon="parcel" label={texts.orders} onPress={() => navigate('MyOrders')} />
        ) : null}
        <Row
          icon="location"
          label={texts.country}
          value={shop && countryName(shop, language)}
          onPress={() => navigate('ChooseCountry', { startingScreen: 'settings' })}
        />
        <Row icon="globe" label={texts.language} onPress={switchLanguage} />
        {authToken ? <Row icon="power" label={texts.signOut} onPress={signOut} /> : null}
      </ScrollView>
    </Screen>
  );
}

/** The layout changes sides with the language: for that the app has to start again. */
function switchLanguage() {
  const isArabic = store.getState().auth.language !== 'ar';
  store.dispatch(setLanguage(isArabic ? 'ar' : 'en'));
  localisation.setRightToLeft(isArabic);
  void restart();
}

interface RowProps {
  icon: IconName;
  label: string;
  value?: string;
  onPress: () => void;
}

const Row = ({ icon, label, value, onPress }: RowProps) => (
  <Touchable label={value ? `${label}: ${value}` : label} onPress={onPress} style={styles.row}>
    <Icon name={icon} size={20} />
    <VelmoraText variant="T15" flex>
      {label}
    </VelmoraText>
    <VelmoraText variant="T13" color={palette.grey_7}>
      {value}
    </VelmoraText>
    <Icon name="chevronEnd" size={16} />
  </Touchable>
);

const styles = StyleSheet.create({
  title: { paddingVertical: 20 },
  rows: { gap: 8, padding: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    borderBottomWidth: 1,
    borderColor: palette.grey_3,
  },
});
