import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';

import { useParams } from '#/core/routes';
import { useAppSelector } from '#/core/store';

import { useLinkSources } from '../links/useLinkSources';
import { ScreenFrame } from '../ScreenFrame';
import { CustomTab } from './CustomTab';
import { tabScreen } from './screens';
import { selectTabs } from './tabs';

const Tab = createBottomTabNavigator();

/** The main screen: each tab is a route of its own, named by its label. */
export function BottomTabs() {
  const tabs = useAppSelector(selectTabs);
  const { comingFrom: previousScreen, startingScreen } = useParams<'App'>();
  useLinkSources();
  return (
    <Tab.Navigator
      screenOptions={{ headerShown: false }}
      screenLayout={({ children }) => <ScreenFrame>{children}</ScreenFrame>}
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
