import { Linking } from 'react-native';

import { isWebPage } from './schemes';

/** The others run scripts or read files, instead of opening an app. */
const appScheme = /^(?!(javascript|data|blob|about|file|content|intent):)[a-z][a-z\d+.-]*:/i;

/**
 * Opens the app of a bank or wallet from a payment page. Their schemes aren’t known in advance. If
 * the app isn’t installed, resolves to the web page to show instead, if there is one.
 */
export async function openPaymentApp(link: string): Promise<string | undefined> {
  const { url, packageName, fallbackUrl } = parseIntent(link) ?? { url: link };
  if (await open(url)) return undefined;
  if (fallbackUrl && isWebPage(fallbackUrl)) return fallbackUrl;
  if (packageName) await open(`market://details?id=${encodeURIComponent(packageName)}`);
  return undefined;
}

async function open(url: string) {
  if (!appScheme.test(url)) return false;
  return Linking.openURL(url).then(
    () => true,
    () => false,
  );
}

/**
 * Parses an Android link such as "intent://pay#Intent;scheme=bank;package=com.bank;end". Only its
 * URL is opened: with its action or component, a page could start any screen of another app.
 */
function parseIntent(link: string) {
  const [, path = '', extras] = /^intent:(.*)#Intent;(.*)$/is.exec(link) ?? [];
  if (extras === undefined) return undefined;
  const fields = new URLSearchParams(
    extras.replace(/[&+]/g, encodeURIComponent).replaceAll(';', '&'),
  );
  return {
    url: `${fields.get('scheme') ?? ''}:${path}`,
    packageName: fields.get('package'),
    fallbackUrl: fields.get('S.browser_fallback_url'),
  };
}
