import { type RefObject, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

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

/** A web page that fills its place. The phone's back button walks through the pages before. */
export function WebPage({ page, onNavigate, ...view }: WebPageProps) {
  const ownPage = useRef<WebViewHandle>(null);
  const shown = page ?? ownPage;
  const [isLoading, setLoading] = useState(true);
  const [hasFailed, setFailed] = useState(false);
  const [canGoBack, setCanGoBack] = useState(false);
  useBackHandler(() => {
    if (canGoBack) shown.current?.goBack();
    return canGoBack;
  });

  function fail() {
    setFailed(true);
    // No page is left to walk back in: the phone's button leaves the screen.
    setCanGoBack(false);
  }

  function follow(state: WebViewState) {
    setCanGoBack(state.canGoBack);
    onNavigate?.(state);
  }

  if (hasFailed) return <LoadFailure onRetry={() => setFailed(false)} style={styles.page} />;
  return (
    <View style={styles.page}>
      <WebView
        {...view}
        ref={shown}
        onNavigate={follow}
        onLoadStart={() => setLoading(true)}
        onLoadEnd={() => setLoading(false)}
        onLoadError={fail}
        style={styles.page}
      />
      {isLoading && (
        <View style={StyleSheet.absoluteFill}>
          <Loader color="#B00009" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
