import { openBrowserAsync, WebBrowserPresentationStyle } from 'expo-web-browser';
import { Platform } from 'react-native';

import { withoutOverlays } from '#/platform/overlay';

import { backInApp, expectWebAddress } from './backInApp';
import { namedBrowser } from './namedBrowser';
import type { Browser } from './types';

export const browser: Browser = {
  async open(address, { ios, android } = {}) {
    expectWebAddress(address);
    const named = await namedBrowser();
    const { type } = await withoutOverlays(() =>
      openBrowserAsync(address, {
        ...named,
        dismissButtonStyle: ios?.dismissButton,
        readerMode: ios?.readerMode,
        presentationStyle: WebBrowserPresentationStyle.AUTOMATIC,
        showTitle: android?.showTitle,
        toolbarColor: Platform.OS === 'android' ? android?.toolbarColor : undefined,
        secondaryToolbarColor: android?.secondaryToolbarColor,
        enableDefaultShareMenuItem: android?.shareItem,
        enableBarCollapsing:
          Platform.OS === 'android' ? android?.hideAddressOnScroll : ios?.collapsingBars,
      }),
    );
    // Android answers as soon as the page is open.
    if (type === 'opened') await backInApp();
  },
};
