const CHANNEL = 'signInRedirects';

/**
 * Passes the URL on to the page that opened this popup, if an identity provider redirected to it. Returns false
 * for other pages.
 */
export function passOnRedirect(): boolean {
  const { pathname, search, href } = window.location;
  const params = new URLSearchParams(search);
  const isRedirect = pathname === '/' && params.has('state') && /[?&](code|error)=/.test(search);
  if (!isRedirect) return false;
  new BroadcastChannel(CHANNEL).postMessage(href);
  window.close();
  return true;
}

export function subscribeToRedirects(onRedirect: (url: string) => void) {
  const channel = new BroadcastChannel(CHANNEL);
  channel.onmessage = ({ data }) => onRedirect(data);
  return () => channel.close();
}
