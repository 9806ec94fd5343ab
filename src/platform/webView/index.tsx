import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView as PhoneWebView } from 'react-native-webview';

import { isWebPage, links } from '#/platform/links';

import type { WebViewProps } from './types';

export type { WebViewHandle, WebViewProps, WebViewState } from './types';

/** A web page inside of the app. It shares the cookies that the app sets. */
export function WebView({
  ref,
  address,
  form,
  applicationName,
  scrollEnabled: scrolls = true,
  geolocationEnabled: withLocation = false,
  shouldOpenUrl,
  onNavigate,
  onLoadStart,
  onLoadEnd,
  onLoadError,
  onMessage,
  style,
  label,
}: WebViewProps) {
  const view = useRef<PhoneWebView>(null);
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    injectJavaScript: (script) => view.current?.injectJavaScript(`${script}\ntrue;`),
  }));
  // Phones take pages from an app in the background, which would stay white.
  const [timesLost, setTimesLost] = useState(0);
  return (
    <View style={style}>
      <PhoneWebView
        key={timesLost}
        ref={view}
        accessibilityLabel={label}
        source={form === undefined ? { uri: address } : { uri: address, ...posting(form) }}
        style={styles.page}
        applicationNameForUserAgent={applicationName}
        scrollEnabled={scrolls}
        geolocationEnabled={withLocation}
        sharedCookiesEnabled
        thirdPartyCookiesEnabled
        javaScriptCanOpenWindowsAutomatically
        // A page that opens a window takes the place of the one before.
        setSupportMultipleWindows={false}
        mediaPlaybackRequiresUserAction={false}
        allowsInlineMediaPlayback
        contentMode="mobile"
        decelerationRate="normal"
        overScrollMode="content"
        originWhitelist={everything}
        onShouldStartLoadWithRequest={({ url, isTopFrame = true }) => {
          if (isOwnContent(url) || url === address) return true;
          if (isWebPage(url)) return !isTopFrame || !shouldOpenUrl || shouldOpenUrl(url);
          void links.open(url);
          return false;
        }}
        onNavigationStateChange={({ url, canGoBack, loading }) =>
          onNavigate?.({ address: url, canGoBack, isLoading: loading })
        }
        onLoadStart={onLoadStart}
        onLoadEnd={onLoadEnd}
        onError={onLoadError}
        renderError={() => <View />}
        onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
        onContentProcessDidTerminate={() => view.current?.reload()}
        onRenderProcessGone={() => setTimesLost(timesLost + 1)}
      />
    </View>
  );
}

const posting = (form: string) => ({
  method: 'POST',
  headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
  body: form,
});

/** It is decided here what opens, not by the package. */
const everything = ['*'];

/** What a page has written itself. */
const isOwnContent = (url: string) => /^(about|data|blob):/.test(url);

// As in a browser, what lies behind shows through until the page has a ground of its own.
const styles = StyleSheet.create({ page: { backgroundColor: 'transparent' } });
