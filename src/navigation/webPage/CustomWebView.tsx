import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loader, LoadFailure, Screen } from '#/components';
import { AppIdentity } from '#/core/config/app';
import { logError } from '#/core/report';
import { backButton } from '#/platform/backButton';
import { askForTracking } from '#/platform/consent';
import { device } from '#/platform/device';
import { permissions } from '#/platform/permissions';
import { WebView, type WebViewHandle, type WebViewState } from '#/platform/webView';

import { cookiesIn, tellCookies, tidyUp } from './scripts';

interface CustomWebViewProps {
  url: string;
  /** The page's cookies, each time it has moved on. */
  onJSCookieMessage?: (cookies: Record<string, string>) => void;
}

/** A page of the retailer's web site without what the app has itself. */
export function CustomWebView({ url, onJSCookieMessage }: CustomWebViewProps) {
  const page = useRef<WebViewHandle>(null);
  const [isLoading, setLoading] = useState(true);
  const [hasFailed, setFailed] = useState(false);
  const [canGoBack, setCanGoBack] = useState(false);

  useEffect(askOnce, []);

  useEffect(
    () =>
      backButton.watch(() => {
        if (canGoBack) page.current?.goBack();
        return canGoBack;
      }),
    [canGoBack],
  );

  // Pages may draw the removed parts late, or again.
  useEffect(() => {
    const timer = setInterval(() => page.current?.run(tidyUp), 1000);
    return () => clearInterval(timer);
  }, []);

  function follow(state: WebViewState) {
    setCanGoBack(state.canGoBack);
    page.current?.run(tellCookies);
  }

  function hear(text: string) {
    const cookies = cookiesIn(text);
    if (cookies) onJSCookieMessage?.(cookies);
  }

  return (
    <Screen>
      {hasFailed ? (
        <LoadFailure onRetry={() => setFailed(false)} style={styles.page} />
      ) : (
        <WebView
          ref={page}
          label={AppIdentity.displayName}
          address={url}
          applicationName={`${AppIdentity.name}/${device.os === 'ios' ? '1.2' : '1.3'}`}
          withLocation
          onNavigate={follow}
          onMessage={hear}
          onLoadStart={() => setLoading(true)}
          onLoadEnd={() => setLoading(false)}
          onLoadError={() => setFailed(true)}
          style={styles.page}
        />
      )}
      {isLoading && (
        <View style={StyleSheet.absoluteFill}>
          <Loader color="#B00009" />
        </View>
      )}
    </Screen>
  );
}

/** What pages may need; they do without what is refused. */
function askOnce() {
  permissions.request(['camera', 'location']).catch(logError);
  askForTracking().catch(logError);
}

const styles = StyleSheet.create({
  page: { flex: 1 },
});
