const room = '<div style="height: 60px"></div>';
const nothing = '<div style="display: none"></div>';

/** By class name, what stands in the place of a part that the app has itself. */
const replaced = {
  SocialSignInContainer: room,
  Footer: room,
  'Navbar-Container': nothing,
  Header_name_home: nothing,
};

/** Leaves alone what it has tidied before. */
export const hideSiteHeaderScript = `
  try {
    for (const [name, content] of ${JSON.stringify(Object.entries(replaced))}) {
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

/** What `tellCookies` told; nothing for any other message of a page. */
export function parseCookieMessage(message: string): Record<string, string> | undefined {
  if (!message.startsWith(PREFIX)) return undefined;
  const cookies = message.slice(PREFIX.length).split(';');
  return Object.fromEntries(
    cookies.flatMap((cookie) => {
      const [, name = '', value = ''] = /^\s*([^=]+)=(.*)$/.exec(cookie) ?? [];
      return name ? [[name, decoded(value)]] : [];
    }),
  );
}

function decoded(value: string) {
  try {
    return decodeURIComponent(value);
  } catch {
    return value;
  }
}
