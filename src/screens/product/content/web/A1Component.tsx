import { useRef, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';

import { palette } from '#/components';
import { A1_COMPONENT } from '#/core/constants/componentKeys';
import { openUrl } from '#/core/links';
import { WebView, type WebViewHandle } from '#/platform/webView';

import { useProductPage } from '../../page';
import { SectionFrame } from '../../SectionFrame';
import { useSectionField } from './useSectionField';

/** Used in browsers, which don’t expose the height of a page from another site. */
const DEFAULT_HEIGHT = 600;

/** A web page about the product, sized to its content. */
export function A1Component() {
  const url = useSectionField(A1_COMPONENT);
  const { product } = useProductPage();
  const [height, setHeight] = useState(DEFAULT_HEIGHT);
  const view = useRef<WebViewHandle>(null);
  if (!url) return null;

  function handleMessage(message: string) {
    const contentHeight = Number(message);
    // On iOS, pages report less than their full height.
    if (contentHeight > 0) setHeight(contentHeight + (Platform.OS === 'ios' ? 400 : 0));
  }
  return (
    <SectionFrame name={A1_COMPONENT} style={styles.section}>
      <WebView
        ref={view}
        url={url}
        label={product.name ?? ''}
        scrollEnabled={false}
        onOpenWindow={openUrl}
        onLoadEnd={() => view.current?.injectJavaScript(reportHeightScript)}
        onMessage={handleMessage}
        style={{ height }}
      />
    </SectionFrame>
  );
}

const reportHeightScript = 'ReactNativeWebView.postMessage(String(document.body.scrollHeight));';

const styles = StyleSheet.create({
  section: { paddingVertical: 6.5, backgroundColor: palette.white },
});
