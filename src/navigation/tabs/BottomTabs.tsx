import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { useParams } from '#/core/routes';
import { useAppSelector } from '#/core/store';
import { useFreeGifts } from '#/screens/cart/promo/useFreeGifts';

import { stopStoringLinks } from '../links/storedLink';
import { useDeepLinks } from '../links/useDeepLinks';
import { ScreenFrame } from '../ScreenFrame';
import { CustomTab } from './CustomTab';
import { getTabScreen } from './screens';
import { selectTabs } from './tabs';
import { useSyncCustomerData } from './useSyncCustomerData';

const Tab = createBottomTabNavigator();

/** The main screen. Each tab is a route, named after its label. */
export function BottomTabs() {
  const tabs = useAppSelector(selectTabs);
  const { comingFrom: previousScreen, startingScreen } = useParams<'App'>();
  useDeepLinks();
  useSyncCustomerData();
  // Prefetched for the cart and the “Added” sheet.
  useFreeGifts();
  return (
    <Tab.Navigator
      screenOptions={{ headerShown: false }}
      screenListeners={{ blur: stopStoringLinks }}
      screenLayout={({ children, route }) => <TabFrame name={route.name}>{children}</TabFrame>}
      tabBar={(bar) => <CustomTab {...bar} tabs={tabs} />}
    >
      {tabs.map(({ label, component }) => (
        <Tab.Screen
          key={label}
          name={label}
          component={getTabScreen(component).screen}
          initialParams={{ previousScreen, startingScreen }}
        />
      ))}
    </Tab.Navigator>
  );
}

function TabFrame({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={[styles.tab, !useIsFocused() && styles.hidden]}>
      <ScreenFrame isTab name={name}>
        {children}
      </ScreenFrame>
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1 },
  // On the web, the Tab key would otherwise reach the content of hidden tabs.
  hidden: { visibility: 'hidden' } as ViewStyle,
});
