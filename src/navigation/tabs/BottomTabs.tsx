import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { useParams } from '#/core/routes';
import { useAppSelector } from '#/core/store';

import { stopStoringLinks } from '../links/storedLink';
import { useDeepLinks } from '../links/useDeepLinks';
import { ScreenFrame } from '../ScreenFrame';
import { CustomTab } from './CustomTab';
import { tabScreen } from './screens';
import { selectTabs } from './tabs';
import { useFetchFreeGifts } from './useFetchFreeGifts';
import { useSyncShopperData } from './useSyncShopperData';

const Tab = createBottomTabNavigator();

/** The main screen: each tab is a route of its own, named by its label. */
export function BottomTabs() {
  const tabs = useAppSelector(selectTabs);
  const { comingFrom: previousScreen, startingScreen } = useParams<'App'>();
  useDeepLinks();
  useSyncShopperData();
  useFetchFreeGifts();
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
          component={tabScreen(component).screen}
          initialParams={{ previousScreen, startingScreen }}
        />
      ))}
    </Tab.Navigator>
  );
}

function TabFrame({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={[styles.tab, !useIsFocused() && styles.behind]}>
      <ScreenFrame isTab name={name}>
        {children}
      </ScreenFrame>
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1 },
  // In a browser the tab key would still walk through what lies under the chosen tab.
  behind: { visibility: 'hidden' } as ViewStyle,
});
