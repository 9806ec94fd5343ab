import { getHeaderTitle, Header } from '@react-navigation/elements';
import { NavigationContainer } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackHeaderProps,
} from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';

import { BackButton, useFonts } from '#/components';
import type { RootStackRoutes, RouteName } from '#/core/routes';
import { device } from '#/platform/device';
import { localisation } from '#/platform/localisation';

import { useBrowserHistory } from './browserUrl';
import { attachContainer, container } from './container';
import { CustomerDataGuard } from './CustomerDataGuard';
import { customerDataScreens, routeOptions, routes } from './routes';
import { ScreenBoundary, ScreenFrame } from './ScreenFrame';

const Stack = createNativeStackNavigator<RootStackRoutes>();
const routeNames = Object.keys(routes) as RouteName[];

interface NavigatorProps {
  /** Called when startup has reached the first screen. */
  onOpen?: () => void;
}

export function Navigator({ onOpen }: NavigatorProps) {
  const { bold } = useFonts();
  useBrowserHistory(container);
  return (
    <NavigationContainer
      ref={attachContainer}
      initialState={{ routes: [{ name: 'SPLASH_SCREEN' }] }}
      onStateChange={onOpen}
      direction={localisation.isRightToLeft ? 'rtl' : 'ltr'}
      documentTitle={{ enabled: false }}
    >
      <Stack.Navigator
        screenOptions={{
          headerShown: false,
          headerTitleAlign: 'center',
          headerLeft: () => (
            <View style={styles.back}>
              <BackButton />
            </View>
          ),
          headerTitleStyle: { ...bold, fontSize: 16 },
          // Android’s native header leaves no space for the title in right-to-left layouts.
          header: device.os === 'android' ? renderHeader : undefined,
          // On Android, "portrait" would include upside down.
          orientation: 'portrait_up',
          statusBarStyle: 'dark',
          // By default, swiping back works everywhere on iOS 26, also on galleries.
          fullScreenGestureEnabled: false,
        }}
        screenLayout={({ children, route }) => {
          // Each tab has a frame of its own.
          const Frame = route.name === 'App' ? ScreenBoundary : ScreenFrame;
          return (
            <Frame>
              {customerDataScreens.includes(route.name) ? (
                <CustomerDataGuard routeKey={route.key}>{children}</CustomerDataGuard>
              ) : (
                children
              )}
            </Frame>
          );
        }}
      >
        {routeNames.map((name) => (
          <Stack.Screen
            key={name}
            name={name}
            component={routes[name]}
            options={routeOptions[name]}
          />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
}

const renderHeader = ({ options, back, route }: NativeStackHeaderProps) => (
  <Header {...options} back={back} title={getHeaderTitle(options, route.name)} />
);

const styles = StyleSheet.create({
  // Native headers ignore touches outside of a header view, including the button’s negative margin.
  back: { height: 44, justifyContent: 'center', paddingHorizontal: 14 },
});
