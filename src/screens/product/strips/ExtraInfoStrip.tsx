import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components';
import { HtmlText } from '#/components/text/HtmlText';
import { PDP_MESSAGE_STRIP } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { openUrl } from '#/core/links';
import { useConfig, useTexts } from '#/core/settings';
import { Image } from '#/platform/image';

import { useProductPage } from '../page';

const defaults = { learnMore: 'Learn More' };
const defaultConfig = { style: {} };

/** Messages from the catalogue about this product. */
export function ExtraInfoStrip() {
  const { learnMore } = useTexts(SCREEN_NAME_PDP, PDP_MESSAGE_STRIP, defaults);
  const { style } = useConfig(SCREEN_NAME_PDP, PDP_MESSAGE_STRIP, defaultConfig);
  const messages = useProductPage().product.coreFields?.msg ?? [];
  return messages.map(({ h: html, bg, br, icon, learn_more: page }, index) => {
    if (!html) return null;
    const content = html.replace('{learnmore}', () => learnMore || defaults.learnMore);
    const message = (
      <View style={[styles.box, bg && { backgroundColor: bg }, br && { borderColor: br }]}>
        {icon && <Image source={icon} style={styles.icon} />}
        <View style={styles.text}>
          <HtmlText html={content} />
        </View>
      </View>
    );
    return (
      <View key={index} style={[styles.strip, style]}>
        {page ? (
          <Touchable
            label={content.replace(/<[^>]*>/g, '')}
            activeOpacity={0.3}
            accessibilityRole="link"
            onPress={() => openUrl(page)}
          >
            {message}
          </Touchable>
        ) : (
          message
        )}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  strip: { paddingHorizontal: 10, paddingBottom: 14 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 13,
    paddingVertical: 12,
    borderWidth: 1,
    borderColor: '#FFE9D5',
    borderRadius: 4,
    backgroundColor: '#FFF3E7',
  },
  icon: { width: 30, height: 30 },
  text: { flex: 1 },
});
