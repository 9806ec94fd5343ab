import { type ImageStyle, StyleSheet } from 'react-native';

import { Touchable, useFrameSize, useCommonStrings } from '#/components';
import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { openUrl, prependHttpsIfNotExists } from '#/core/links';
import type { PlpBanner as Banner } from '#/core/records/listing';
import { type Destination, navigate } from '#/core/routes';
import { useConfig } from '#/core/settings';
import { Image } from '#/platform/image';
import { useItemState } from '#/platform/list';

interface PlpBannerProps extends Omit<Banner, 'imageLink'> {
  uri?: string | null;
}

const defaultConfig = { useAlternatePlpBanner: true };

/** A full-width banner, which may open a web page or a screen. */
export function PlpBanner({ uri, height = 60, ...target }: PlpBannerProps) {
  const { useAlternatePlpBanner } = useConfig(SCREEN_NAME_HOME, PAGE, defaultConfig);
  const frame = useFrameSize();
  const { offer } = useCommonStrings();
  const [heightRatio, setHeightRatio] = useItemState('heightRatio', 0);
  if (!uri) return null;

  const width = frame.width - 22;
  const size: ImageStyle = useAlternatePlpBanner
    ? { width, height: width * heightRatio, marginBottom: heightRatio ? 12 : 0 }
    : { width, height: Math.max(60, (frame.width / frame.height) * Number(height)) };
  const image = (
    <Image
      source={prependHttpsIfNotExists(uri)}
      fit={useAlternatePlpBanner ? 'contain' : 'cover'}
      priority="high"
      onNaturalSize={(natural) => setHeightRatio(natural.height / natural.width)}
      style={[styles.image, size]}
    />
  );
  if (!target.targetLink && !target.targetLinkNew) return image;
  return (
    <Touchable label={offer} onPress={() => open(target)}>
      {image}
    </Touchable>
  );
}

function open({ targetLink, targetLinkNew, targetMode }: Banner) {
  if (targetMode === 'inAppBrowser') void openUrl(targetLink || targetLinkNew || '');
  else if (targetLink) navigate(...([targetLink] as unknown as Destination));
}

const styles = StyleSheet.create({ image: { marginBottom: 12, borderRadius: 4 } });
