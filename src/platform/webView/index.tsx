import { useImperativeHandle, useRef } from 'react';
import { WebView as PhoneWebView } from 'react-native-webview';

import type { WebViewProps } from './types';

export type { WebViewHandle, WebViewProps, WebViewState } from './types';

/** A web page inside of the app. It shares the cookies that the app sets. */
export function WebView({
  ref,
  address,
  applicationName,
  withLocation = false,
  onNavigate,
  onLoadStart,
  onLoadEnd,
  onMessage,
  style,
  label,
}: WebViewProps) {
  const view = useRef<PhoneWebView>(null);
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    run: (script) => view.current?.injectJavaScript(`${script}\ntrue;`),
  }));
  return (
    <PhoneWebView
      ref={view}
      accessibilityLabel={label}
      source={{ uri: address }}
      style={style}
      applicationNameForUserAgent={applicationName}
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
      onNavigationStateChange={({ url, canGoBack }) => onNavigate?.({ address: url, canGoBack })}
      onLoadStart={onLoadStart}
      onLoadEnd={onLoadEnd}
      onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
    />
  );
}
