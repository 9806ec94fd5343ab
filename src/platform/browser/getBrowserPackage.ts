import { getCustomTabsSupportingBrowsersAsync } from 'expo-web-browser';
import { Platform } from 'react-native';

/**
 * The app handles links to the retailer’s site. Without a browser package, Android would open them in the
 * app again.
 */
export async function getBrowserPackage(): Promise<{ browserPackage?: string }> {
  if (Platform.OS !== 'android') return {};
  const browsers = await getCustomTabsSupportingBrowsersAsync();
  const browserPackage =
    browsers.preferredBrowserPackage ??
    browsers.defaultBrowserPackage ??
    browsers.browserPackages[0];
  if (!browserPackage) throw new Error('No browser is installed');
  return { browserPackage };
}
