import { useRef } from 'react';
import { Platform, StyleSheet } from 'react-native';

import { palette } from '#/components';
import { A1_COMPONENT } from '#/core/constants/componentKeys';
import { useItemState } from '#/platform/list';
import { WebView, type WebViewHandle } from '#/platform/webView';

import { useProductPage } from '../../page';
import { SectionFrame } from '../../SectionFrame';
import { useSectionField } from './useSectionField';

/** Of pages that nobody can ask: a browser keeps other sites to themselves. */
const USUAL_HEIGHT = 600;

/** A web page about the product, shown in full. */
export function A1Component() {
  const address = useSectionField(A1_COMPONENT);
  const { product } = useProductPage();
  const [height, setHeight] = useItemState('height', USUAL_HEIGHT);
  const view = useRef<WebViewHandle>(null);
  if (!address) return null;

  function take(message: string) {
    const told = Number(message);
    // On iPhones, pages tell less than they need.
    if (told > 0) setHeight(told + (Platform.OS === 'ios' ? 400 : 0));
  }
  return (
    <SectionFrame name={A1_COMPONENT} style={styles.section}>
      <WebView
        ref={view}
        url={address}
        label={product.name ?? ''}
        scrollEnabled={false}
        onLoadEnd={() => view.current?.injectJavaScript(tellHeight)}
        onMessage={take}
        style={{ height }}
      />
    </SectionFrame>
  );
}

const tellHeight = 'ReactNativeWebView.postMessage(String(document.body.scrollHeight));';

const styles = StyleSheet.create({
  section: { paddingVertical: 6.5, backgroundColor: palette.white },
});
