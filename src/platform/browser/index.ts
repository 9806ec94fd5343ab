import { dismissBrowser, openBrowserAsync, WebBrowserPresentationStyle } from 'expo-web-browser';
import { Platform } from 'react-native';

import { withOverlaysHidden } from '#/platform/overlay';

import { waitForForeground, assertWebUrl } from './waitForForeground';
import { getBrowserPackage } from './getBrowserPackage';
import type { Browser } from './types';

export const browser: Browser = {
  async open(url, { ios, android } = {}) {
    assertWebUrl(url);
    const browserPackage = await getBrowserPackage();
    const { type } = await withOverlaysHidden(() =>
      openBrowserAsync(url, {
        ...browserPackage,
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
    // Android resolves as soon as the page is open.
    if (type === 'opened') await waitForForeground();
  },

  async close() {
    // Rejects if no page is open.
    if (Platform.OS === 'ios') await dismissBrowser().catch(() => {});
  },
};
