import { useIsFocused } from '@react-navigation/native';
import { type ComponentType, useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { Screen, ScreenTitle, VelmoraText } from '#/components';
import * as keys from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { getCustomerProfile } from '#/services/customer';

import { AppBanner } from './sections/AppBanner';
import { LogoutView } from './sections/LogoutView';
import { MyLinks } from './sections/MyLinks';
import { MyOrdersSection } from './sections/MyOrdersSection';
import { NotificationSettingsStrip } from './sections/NotificationSettingsStrip';
import { ReachToUs } from './sections/ReachToUs';
import { Settings } from './sections/Settings';
import { SignOut } from './sections/SignOut';
import { Version } from './sections/Version';

/** The available sections. The settings determine which are shown, and in which order. */
const sections: Partial<Record<string, ComponentType>> = {
  [keys.APP_BANNER]: AppBanner,
  [keys.NOTIFICATION_SETTINGS_STRIP]: NotificationSettingsStrip,
  [keys.MY_ORDERS_SECTION]: MyOrdersSection,
  [keys.MY_LINKS]: MyLinks,
  [keys.REACH_TO_US]: ReachToUs,
  [keys.SETTINGS]: Settings,
  [keys.SIGN_OUT]: SignOut,
  [keys.VERSION]: Version,
};

/** The account tab. Each section decides what it shows to guests. */
export function AccountScreen() {
  const order = useAppSelector(
    ({ screens }) => screens.screenSettings[SCREEN_NAME_MY_ACCOUNT]?.componentsOrder,
  );
  const { label } = useTexts(SCREEN_NAME_MY_ACCOUNT, keys.HEADER, { label: '' });
  useRefreshProfile();
  return (
    <Screen
      header={
        <ScreenTitle variant="T18" mediumText center style={styles.title}>
          {label}
        </ScreenTitle>
      }
      footer={<LogoutView />}
    >
      <ScrollView bounces={false} contentContainerStyle={styles.sections}>
        <Greeting />
        {order?.map((name) => {
          const Section = sections[name];
          return Section && <Section key={name} />;
        })}
      </ScrollView>
    </Screen>
  );
}

const defaultTexts = { addressingCustomer: 'Hello {customerName}! Welcome to Velmora Home' };

function Greeting() {
  const { addressingCustomer } = useTexts(SCREEN_NAME_MY_ACCOUNT, keys.CUSTOMER_INFO, defaultTexts);
  const firstName = useAppSelector(({ auth }) => auth.authToken && auth.userProfile?.firstName);
  if (!firstName) return null;
  return (
    <VelmoraText variant="T13" mediumText center marginBottom={14}>
      {addressingCustomer.replace('{customerName}', () => firstName)}
    </VelmoraText>
  );
}

/** Reloads the profile whenever the tab opens, because it may have changed on the website. */
function useRefreshProfile() {
  const isFocused = useIsFocused();
  const authToken = useAppSelector((state) => state.auth.authToken);
  useEffect(() => {
    if (isFocused && authToken) void getCustomerProfile();
  }, [isFocused, authToken]);
}

const styles = StyleSheet.create({
  title: { marginHorizontal: 20, paddingVertical: 16 },
  sections: { paddingBottom: 24 },
});
