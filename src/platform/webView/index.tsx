import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView as NativeWebView, type WebViewNavigation } from 'react-native-webview';

import { device } from '#/platform/device';
import { isWebPage, links } from '#/platform/links';
import { openPaymentApp } from '#/platform/links/paymentApp';
import { permissions } from '#/platform/permissions';

import type { WebViewProps } from './types';

export type { WebViewHandle, WebViewProps, WebViewState } from './types';

/** Shares cookies with the app. */
export function WebView({
  ref,
  url,
  form,
  referrer,
  applicationName,
  scrollEnabled = true,
  geolocationEnabled = false,
  shouldOpenUrl,
  onOpenWindow,
  onUnsupportedLink,
  isPaymentPage = false,
  onNavigate,
  onLoadStart,
  onLoadEnd,
  onLoadError,
  onReload,
  onMessage,
  style,
  label,
}: WebViewProps) {
  const view = useRef<NativeWebView<object>>(null);
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    injectJavaScript: (script) => view.current?.injectJavaScript(`${script}\ntrue;`),
  }));
  // A new key replaces the blank web view after Android has killed its process.
  const [crashCount, setCrashCount] = useState(0);
  const currentUrl = useRef('');
  const isOpen = useRef(false);
  const refusedUrl = useRef<string>(undefined);

  // On Android, a page’s own permission dialog must not open while the app waits for the answer to another one.
  const [canLocate, setCanLocate] = useState(false);
  useEffect(() => {
    if (!geolocationEnabled) return;
    const enable = () => setCanLocate(true);
    permissions.requestForWebPages().then(enable, enable);
  }, [geolocationEnabled]);

  function canOpen(target: string) {
    if (!shouldOpenUrl || !isOpen.current) return true;
    return [url, currentUrl.current].some(isSamePage(target)) || shouldOpenUrl(target);
  }

  async function openApp(link: string) {
    if (!isPaymentPage) {
      if (!(await links.open(link))) onUnsupportedLink?.();
      return;
    }
    const fallbackUrl = await openPaymentApp(link);
    if (fallbackUrl) {
      view.current?.injectJavaScript(`location.href = ${JSON.stringify(fallbackUrl)};\ntrue;`);
    }
  }

  function handleNavigation({ url: target, canGoBack, loading }: WebViewNavigation) {
    // Android reports refused URLs as finished.
    if (target === refusedUrl.current) return;
    // Navigation by a script within the page can’t be prevented, only reverted.
    const isWithinPage = !loading && canGoBack && isWebPage(target);
    const isAllowed = !isWithinPage || canOpen(target);
    currentUrl.current = target;
    if (isAllowed) onNavigate?.({ url: target, canGoBack, isLoading: loading });
    else view.current?.goBack();
  }

  return (
    <View style={style}>
      <NativeWebView<object>
        key={crashCount}
        ref={view}
        accessibilityLabel={label}
        source={{
          uri: url,
          ...(referrer && { headers: { Referer: referrer } }),
          ...(form !== undefined && toPostRequest(form)),
        }}
        style={styles.page}
        applicationNameForUserAgent={applicationName}
        scrollEnabled={scrollEnabled}
        geolocationEnabled={geolocationEnabled && canLocate}
        sharedCookiesEnabled
        thirdPartyCookiesEnabled
        javaScriptCanOpenWindowsAutomatically
        setSupportMultipleWindows={!!onOpenWindow}
        onOpenWindow={
          onOpenWindow &&
          (({ nativeEvent: { targetUrl } }) => {
            if (isWebPage(targetUrl)) onOpenWindow(targetUrl);
            else if (!isInlineContent(targetUrl)) void openApp(targetUrl);
          })
        }
        mediaPlaybackRequiresUserAction={false}
        allowsInlineMediaPlayback
        contentMode="mobile"
        decelerationRate={NORMAL_DECELERATION}
        overScrollMode="content"
        originWhitelist={allOrigins}
        onShouldStartLoadWithRequest={(request) => {
          const { url: target, canGoBack, isTopFrame = true, navigationType } = request;
          if (isInlineContent(target)) return true;
          if (navigationType === 'click') isOpen.current = true;
          if (!isWebPage(target)) void openApp(target);
          else if (!isTopFrame || canOpen(target)) {
            // Of several redirects, Android only reports the last one as a navigation.
            if (device.os === 'android') onNavigate?.({ url: target, canGoBack, isLoading: true });
            return true;
          }
          if (device.os === 'android') refusedUrl.current = target;
          // A link may have started to load before it was redirected.
          if (isTopFrame) onLoadEnd?.();
          return false;
        }}
        onNavigationStateChange={handleNavigation}
        onLoadStart={({ nativeEvent }) => {
          // Android reports the start after all redirects, and iOS before them.
          if (device.os === 'android') isOpen.current = true;
          refusedUrl.current = undefined;
          // Android reports navigation within the page as a start, and iOS links to an anchor.
          const isWithinPage =
            (device.os === 'android' && !nativeEvent.loading) ||
            isSamePage(nativeEvent.url)(currentUrl.current);
          if (!isWithinPage) onLoadStart?.();
        }}
        onLoadEnd={() => {
          isOpen.current = true;
          onLoadEnd?.();
        }}
        onError={(event) => {
          if (device.os !== 'android' || isWebPage(event.nativeEvent.url)) return onLoadError?.();
          // Links to other apps are loaded as a page if the app takes longer than 250 ms to respond.
          event.preventDefault();
          view.current?.goBack();
        }}
        renderError={() => <View />}
        onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
        onContentProcessDidTerminate={() => {
          onReload?.();
          view.current?.reload();
        }}
        onRenderProcessGone={() => {
          isOpen.current = false;
          currentUrl.current = '';
          setCrashCount(crashCount + 1);
          onReload?.();
        }}
      />
    </View>
  );
}

const toPostRequest = (form: string) => ({
  method: 'POST',
  // Android always sends forms like this.
  ...(device.os === 'ios' && {
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
  }),
  body: form,
});

/** "normal", which the package only translates on iOS. On Android, a string crashes the app. */
const NORMAL_DECELERATION = 0.998;

/** `onShouldStartLoadWithRequest` decides which URLs can be opened. */
const allOrigins = ['*'];

const isSamePage = (url: string) => (other: string) => url.split('#')[0] === other.split('#')[0];

/** Content generated by the page. */
const isInlineContent = (url: string) => /^(about|data|blob):/.test(url);

// Avoids a white flash before the page has loaded.
const styles = StyleSheet.create({ page: { backgroundColor: 'transparent' } });
