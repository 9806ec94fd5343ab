import { StyleSheet, View } from 'react-native';

import { palette, Touchable, VelmoraText } from '#/components';
import { PDP_VIDEO_CALL_STRIP } from '#/core/constants/componentKeys';
import { DEFAULT_SELLER } from '#/core/constants/limits';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { openUrl } from '#/core/links';
import { type ByCountry, useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { Image } from '#/platform/image';

import { useProductPage } from '../page';
import { SectionFrame } from '../SectionFrame';

const defaults = {
  header: 'Explore Our Video Shop',
  desc: 'Connect with our Mattress Expert',
};

const defaultConfig = {
  countryFlag: {} as ByCountry<boolean>,
  videoCallLink: '',
  gifUrl: '',
  stylesConfig: { backgroundColor: '#F6FFF7', borderColor: '#9ED1A9' },
};

/** A link to a video call with a mattress expert. */
export function VideoCallStrip() {
  const texts = useTexts(SCREEN_NAME_PDP, PDP_VIDEO_CALL_STRIP, defaults);
  const { countryFlag, videoCallLink, gifUrl, stylesConfig } = useConfig(
    SCREEN_NAME_PDP,
    PDP_VIDEO_CALL_STRIP,
    defaultConfig,
  );
  const { product } = useProductPage();
  const isAvailable = useAppSelector(
    ({ auth }) => countryFlag[auth.country] && auth.remoteConfig.videoCallFlag === '1',
  );
  const isOwnMattress =
    product.categoryLevel2 === 'Mattresses' &&
    product.coreFields?.supplierInfo?.code === DEFAULT_SELLER;
  if (!isAvailable || !isOwnMattress) return null;
  return (
    <SectionFrame name={PDP_VIDEO_CALL_STRIP} hasTopBorder>
      <Touchable onPress={() => openUrl(videoCallLink)} style={[styles.box, stylesConfig]}>
        <View style={styles.text}>
          <VelmoraText variant="T14" bold>
            {texts.header}
          </VelmoraText>
          <VelmoraText variant="T12" color={palette.grey_7}>
            {texts.desc}
          </VelmoraText>
        </View>
        <Image source={gifUrl} style={styles.image} />
      </Touchable>
    </SectionFrame>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    margin: 10,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderWidth: 2,
    borderRadius: 4,
  },
  text: { flex: 1, gap: 3 },
  image: { width: 50, height: 50 },
});
