import { useEffect, useRef } from 'react';

import { Screen } from '#/components';
import { WebPage } from '#/components/webPage/WebPage';
import { AppIdentity } from '#/core/config/app';
import { logError } from '#/core/report';
import { requestTrackingPermission } from '#/platform/consent';
import { device } from '#/platform/device';
import type { WebViewHandle } from '#/platform/webView';

import { parseCookieMessage, postCookiesScript, hideSiteHeaderScript } from './scripts';

interface CustomWebViewProps {
  url: string;
  /** Called with the cookies of the page after each navigation. */
  onJSCookieMessage?: (cookies: Record<string, string>) => void;
}

/** A page of the retailer’s website, without the parts that the app has itself. */
export function CustomWebView({ url, onJSCookieMessage }: CustomWebViewProps) {
  const page = useRef<WebViewHandle>(null);

  useEffect(() => void requestTrackingPermission().catch(logError), []);

  // Pages may render the hidden parts late, or again.
  useEffect(() => {
    const timer = setInterval(() => page.current?.injectJavaScript(hideSiteHeaderScript), 1000);
    return () => clearInterval(timer);
  }, []);

  function handleMessage(message: string) {
    const cookies = parseCookieMessage(message);
    if (cookies) onJSCookieMessage?.(cookies);
  }

  return (
    <Screen>
      <WebPage
        page={page}
        label={AppIdentity.displayName}
        url={url}
        applicationName={`${AppIdentity.name}/${device.os === 'ios' ? '1.2' : '1.3'}`}
        geolocationEnabled
        onNavigate={() => page.current?.injectJavaScript(postCookiesScript)}
        onMessage={handleMessage}
      />
    </Screen>
  );
}
