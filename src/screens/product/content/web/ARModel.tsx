import { StyleSheet, View } from 'react-native';

import { IconButton, palette, useCommonStrings } from '#/components';
import { HtmlText } from '#/components/text/HtmlText';
import { PDP_3D_COMPONENT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { openUrl } from '#/core/links';
import { useConfig, useTexts } from '#/core/settings';
import { WebView } from '#/platform/webView';

import { useProductPage } from '../../page';
import { reportPageClick } from '../../reportPageClick';
import { SectionFrame } from '../../SectionFrame';
import { useSectionField } from './useSectionField';

const defaults = { description: '' };
const defaultConfig = { webviewUrl: '' };

/** A 3D view of the product, with a button that opens it full screen. */
export function ARModel() {
  const { description } = useTexts(SCREEN_NAME_PDP, PDP_3D_COMPONENT, defaults);
  const { webviewUrl } = useConfig(SCREEN_NAME_PDP, PDP_3D_COMPONENT, defaultConfig);
  const [code = ''] = useSectionField(PDP_3D_COMPONENT).split(',');
  const { product } = useProductPage();
  const strings = useCommonStrings();
  if (!code || !webviewUrl) return null;

  const viewer = webviewUrl.replace('{hello_ar_product_code}', () => encodeURIComponent(code));
  async function openFullScreen() {
    if (await openUrl(viewer)) reportPageClick('ar_model_view', product, { sku: product._id });
  }
  return (
    <SectionFrame name={PDP_3D_COMPONENT} style={styles.section}>
      <View>
        <WebView
          url={viewer}
          label={strings.view360}
          scrollEnabled={false}
          onOpenWindow={openUrl}
          // On Android, only browsers can open its augmented reality.
          onUnsupportedLink={openFullScreen}
          style={styles.viewer}
        />
        <View style={styles.fullScreen}>
          <IconButton icon="cube" label={strings.view360} onPress={openFullScreen} />
        </View>
      </View>
      <HtmlText html={description} />
    </SectionFrame>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10, padding: 10, backgroundColor: palette.white },
  viewer: { height: 250, borderRadius: 4, overflow: 'hidden' },
  fullScreen: { position: 'absolute', top: 10, end: 10 },
});
