import { getCustomTabsSupportingBrowsersAsync } from 'expo-web-browser';
import { Platform } from 'react-native';

/**
 * The app takes links to the retailer's site, and Android would hand it its own pages back: they
 * open in a browser that is named.
 */
export async function getBrowserPackage(): Promise<{ browserPackage?: string }> {
  if (Platform.OS !== 'android') return {};
  const found = await getCustomTabsSupportingBrowsersAsync();
  const browserPackage =
    found.preferredBrowserPackage ?? found.defaultBrowserPackage ?? found.browserPackages[0];
  if (!browserPackage) throw new Error('This phone has no browser');
  return { browserPackage };
}
