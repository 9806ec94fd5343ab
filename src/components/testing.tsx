import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClientProvider } from '@tanstack/react-query';
import { render, renderHook, screen } from '@testing-library/react-native';
import type { ComponentType, ReactElement, ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { queryClient } from '#/core/queryClient';
import { store } from '#/core/store';
import { setLanguage } from '#/core/store/auth';

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 47, bottom: 34, left: 0, right: 0 },
};

const Providers = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>
    <Provider store={store}>{children}</Provider>
  </QueryClientProvider>
);

/** Renders an element with the providers of the app, on a phone with a notch. */
export function renderWithProviders(element: ReactElement, language = 'en') {
  store.dispatch(setLanguage(language));
  return render(element, {
    wrapper: ({ children }) => (
      <Providers>
        <SafeAreaProvider initialMetrics={metrics}>{children}</SafeAreaProvider>
      </Providers>
    ),
  });
}

const Stack = createNativeStackNavigator();

/** Renders a single screen under its route name. */
export const renderScreen = (name: string, component: ComponentType, params?: object) =>
  renderWithProviders(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name={name} component={component} initialParams={params} />
      </Stack.Navigator>
    </NavigationContainer>,
  );

/** All displayed amounts in order. Deductions are negative. */
export const getDisplayedAmounts = (currency?: string | null) =>
  screen.getAllByText(new RegExp(`^(-\\s)?${currency}\\s[\\d,.]+$`)).map(({ props }) =>
    Number(
      String(props.children)
        .replace(currency ?? '', '')
        .replace(/[,\s]/g, ''),
    ),
  );

/** Renders a hook with the store of the app. */
export const renderHookWithProviders = <Result, Props>(
  useHook: (props: Props) => Result,
  initialProps?: NoInfer<Props>,
) =>
  renderHook(useHook, {
    initialProps,
    wrapper: Providers,
  });
