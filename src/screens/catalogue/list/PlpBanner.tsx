import { useState } from 'react';
import { type ImageStyle, StyleSheet } from 'react-native';

import { Touchable, useFrameSize, useCommonStrings } from '#/components';
import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { openUrl, prependHttpsIfNotExists } from '#/core/links';
import type { PlpBanner as Banner } from '#/core/records/listing';
import { type Destination, navigate } from '#/core/routes';
import { useConfig } from '#/core/settings';
import { Image } from '#/platform/image';

import { bannerHeightRatios } from './banners';

interface PlpBannerProps extends Omit<Banner, 'imageLink'> {
  uri?: string | null;
}

const defaultConfig = { useAlternatePlpBanner: true };

/** A banner as wide as the list, which may lead to a web page or to a screen. */
export function PlpBanner({ uri, height = 60, ...target }: PlpBannerProps) {
  const { useAlternatePlpBanner } = useConfig(SCREEN_NAME_HOME, PAGE, defaultConfig);
  const frame = useFrameSize();
  const { offer } = useCommonStrings();
  const [proportion, setProportion] = useState(() => bannerHeightRatios.get(uri ?? '') ?? 0);
  if (!uri) return null;

  const width = frame.width - 22;
  const size: ImageStyle = useAlternatePlpBanner
    ? { width, height: width * proportion, marginBottom: proportion ? 12 : 0 }
    : { width, height: Math.max(60, (frame.width / frame.height) * Number(height)) };
  const picture = (
    <Image
      source={prependHttpsIfNotExists(uri)}
      fit={useAlternatePlpBanner ? 'contain' : 'cover'}
      priority="high"
      onLoad={(natural) => {
        bannerHeightRatios.set(uri, natural.height / natural.width);
        setProportion(natural.height / natural.width);
      }}
      style={[styles.picture, size]}
    />
  );
  if (!target.targetLink && !target.targetLinkNew) return picture;
  return (
    <Touchable label={offer} onPress={() => open(target)}>
      {picture}
    </Touchable>
  );
}

function open({ targetLink, targetLinkNew, targetMode }: Banner) {
  if (targetMode === 'inAppBrowser') void openUrl(targetLink || targetLinkNew || '');
  else if (targetLink) navigate(...([targetLink] as unknown as Destination));
}

const styles = StyleSheet.create({ picture: { marginBottom: 12, borderRadius: 4 } });
