import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { palette, Touchable, useFrameSize, useCommonStrings, AutoHeightImage } from '#/components';
import { PDP_PROMOTION_BANNER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { type ByCountry, useConfig } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { HorizontalScrollView } from '#/platform/list';

import { lazyOnIdle } from '../../lazyOnIdle';
import { useProductPage } from '../../page';
import { SectionFrame } from '../../SectionFrame';
import { openBanner, type PdpBannerMedia } from './openBanner';

const DiscountDetailsSheet = lazyOnIdle(() =>
  import('./DiscountDetailsSheet').then((file) => file.DiscountDetailsSheet),
);

const defaultConfig = { enableMobileApp: {} as ByCountry<boolean> };

/** The product’s promotion banners: some in a horizontal row, the others below it. */
export function PromotionBanner() {
  const { enableMobileApp } = useConfig(SCREEN_NAME_PDP, PDP_PROMOTION_BANNER, defaultConfig);
  const country = useAppSelector(({ auth }) => auth.country);
  const { width } = useFrameSize();
  const groups = useProductPage().product.pdpBanners ?? [];
  const [coupon, setCoupon] = useState<PdpBannerMedia>();
  const [isOpen, setOpen] = useState(false);

  const getMedia = (isSlider: boolean) =>
    groups
      .filter((group) => group.isSlider === isSlider)
      .flatMap(({ media }) => media ?? [])
      .filter(({ imgAppUrl }) => imgAppUrl);
  const [sliderMedia, stackedMedia] = [getMedia(true), getMedia(false)];
  if (!enableMobileApp[country] || sliderMedia.length + stackedMedia.length === 0) return null;

  const renderBanner = (bannerWidth: number) => (media: PdpBannerMedia, index: number) => (
    <Banner
      key={index}
      media={media}
      width={bannerWidth}
      onPress={() =>
        openBanner(media, () => {
          setCoupon(media);
          setOpen(true);
        })
      }
    />
  );
  return (
    <SectionFrame name={PDP_PROMOTION_BANNER} style={styles.section}>
      {sliderMedia.length > 0 && (
        <HorizontalScrollView contentContainerStyle={styles.slides}>
          {sliderMedia.map(renderBanner(width * 0.75))}
        </HorizontalScrollView>
      )}
      {stackedMedia.map(renderBanner(width - 20))}
      {coupon && (
        <DiscountDetailsSheet visible={isOpen} onClose={() => setOpen(false)} selected={coupon} />
      )}
    </SectionFrame>
  );
}

interface BannerProps {
  media: PdpBannerMedia;
  width: number;
  onPress: () => void;
}

function Banner({ media, width, onPress }: BannerProps) {
  const strings = useCommonStrings();
  return (
    <Touchable label={media.promoTitle || strings.offer} onPress={onPress}>
      <AutoHeightImage
        uri={media.imgAppUrl ?? ''}
        width={width}
        heightRatio={0.45}
        style={styles.image}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10, padding: 10, backgroundColor: palette.white },
  slides: { gap: 8 },
  image: { borderRadius: 4 },
});
