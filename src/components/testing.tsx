import { render, renderHook, screen } from '@testing-library/react-native';
import type { ReactElement, ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { store } from '#/core/store';
import { setLanguage } from '#/core/store/auth';

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 47, bottom: 34, left: 0, right: 0 },
};

/** Draws a part of the screen as it stands in the app, on a phone with a notch. */
export function renderInApp(element: ReactElement, language = 'en') {
  store.dispatch(setLanguage(language));
  return render(element, {
    wrapper: ({ children }) => (
      <Provider store={store}>
        <SafeAreaProvider initialMetrics={metrics}>{children}</SafeAreaProvider>
      </Provider>
    ),
  });
}

/** All amounts that are shown, in their order; what is taken off is below 0. */
export const shownAmounts = (currency?: string | null) =>
  screen.getAllByText(new RegExp(`^(-\\s)?${currency}\\s[\\d,.]+$`)).map(({ props }) =>
    Number(
      String(props.children)
        .replace(currency ?? '', '')
        .replace(/[,\s]/g, ''),
    ),
  );

/** Runs a hook of the app by itself. */
export const renderHookInApp = <Result, Props>(
  useIt: (props: Props) => Result,
  initialProps?: NoInfer<Props>,
) =>
  renderHook(useIt, {
    initialProps,
    wrapper: ({ children }: { children: ReactNode }) => (
      <Provider store={store}>{children}</Provider>
    ),
  });
