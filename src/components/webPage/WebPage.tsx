import { type RefObject, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { device } from '#/platform/device';
import { KeyboardAvoidingView } from '#/platform/keyboard';
import {
  WebView,
  type WebViewHandle,
  type WebViewProps,
  type WebViewState,
} from '#/platform/webView';

import { Loader } from '../loaders/Loader';
import { LoadFailure } from '../feedback/LoadFailure';
import { useBackHandler } from '../overlays/useBackHandler';

interface WebPageProps extends Omit<
  WebViewProps,
  'ref' | 'style' | 'onLoadStart' | 'onLoadEnd' | 'onLoadError'
> {
  page?: RefObject<WebViewHandle | null>;
}

/** A web page that fills its container. The phone’s back button goes back within the page first. */
export function WebPage({ page, onNavigate, ...webViewProps }: WebPageProps) {
  const ownRef = useRef<WebViewHandle>(null);
  const webView = page ?? ownRef;
  const [isLoading, setLoading] = useState(true);
  const [hasFailed, setFailed] = useState(false);
  const [canGoBack, setCanGoBack] = useState(false);
  useBackHandler(() => {
    if (canGoBack) webView.current?.goBack();
    return canGoBack;
  });

  function handleError() {
    setFailed(true);
    // There’s no page to go back to, so the phone’s back button leaves the screen.
    setCanGoBack(false);
  }

  function handleNavigate(state: WebViewState) {
    setCanGoBack(state.canGoBack);
    onNavigate?.(state);
  }

  if (hasFailed) return <LoadFailure onRetry={() => setFailed(false)} style={styles.page} />;
  return (
    <KeyboardAvoidingView
      automaticOffset
      behavior="padding"
      // On iOS, web views adjust to the keyboard themselves.
      enabled={device.os === 'android'}
      style={styles.page}
    >
      <WebView
        {...webViewProps}
        ref={webView}
        onNavigate={handleNavigate}
        onLoadStart={() => setLoading(true)}
        onLoadEnd={() => setLoading(false)}
        onLoadError={handleError}
        style={styles.page}
      />
      {isLoading && (
        <View style={StyleSheet.absoluteFill}>
          <Loader color="#B00009" />
        </View>
      )}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
