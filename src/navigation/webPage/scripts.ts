const spacer = '<div style="height: 60px"></div>';
const hidden = '<div style="display: none"></div>';

/** Replaces parts of the page that the app has itself, by class name. */
const replacements = {
  SocialSignInContainer: spacer,
  Footer: spacer,
  'Navbar-Container': hidden,
  Header_name_home: hidden,
};

/** Skips parts that are already replaced. */
export const hideSiteHeaderScript = `
  try {
    for (const [name, content] of ${JSON.stringify(Object.entries(replacements))}) {
      const [part] = document.getElementsByClassName(name);
      if (part && part.innerHTML !== content) part.innerHTML = content;
    }
  } catch (error) {
    console.error(error);
  }
`;

const PREFIX = 'Cookie: ';

export const postCookiesScript = `
  if (window.ReactNativeWebView) {
    window.ReactNativeWebView.postMessage(${JSON.stringify(PREFIX)} + document.cookie);
  }
`;

/** Parses a message of `postCookiesScript`. Returns undefined for other messages of a page. */
export function parseCookieMessage(message: string): Record<string, string> | undefined {
  if (!message.startsWith(PREFIX)) return undefined;
  const cookies = message.slice(PREFIX.length).split(';');
  return Object.fromEntries(
    cookies.flatMap((cookie) => {
      const [, name = '', value = ''] = /^\s*([^=]+)=(.*)$/.exec(cookie) ?? [];
      return name ? [[name, safeDecode(value)]] : [];
    }),
  );
}

function safeDecode(value: string) {
  try {
    return decodeURIComponent(value);
  } catch {
    return value;
  }
}
