import { Touchable, useFrameSize, useCommonStrings, AutoHeightImage } from '#/components';
import { GLOBAL_OFFER_BANNER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { openUrl } from '#/core/links';
import { type ByCountry, useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { handleNavigateToPlp } from '#/screens/catalogue/actions/openList';

import { useProductPage } from '../../page';
import { reportPageClick } from '../../reportPageClick';
import { SectionFrame } from '../../SectionFrame';

interface Offer {
  bannerImageLink?: string;
  /** Opens a product list. Without it, `onPress` opens a web page. */
  plpLink?: string;
  onPress?: string;
  trackId?: string;
}

const defaults: ByCountry<Offer> = {};
const defaultConfig = { imageStyle: {} };

/** A banner for offers across the store. */
export function GlobalOffersBanner() {
  const offers = useTexts(SCREEN_NAME_PDP, GLOBAL_OFFER_BANNER, defaults);
  const { imageStyle } = useConfig(SCREEN_NAME_PDP, GLOBAL_OFFER_BANNER, defaultConfig);
  const { product } = useProductPage();
  const { width } = useFrameSize();
  const strings = useCommonStrings();
  const { bannerImageLink, plpLink, onPress, trackId } =
    offers[useAppSelector(({ auth }) => auth.country)] ?? {};
  if (!bannerImageLink) return null;

  async function handlePress() {
    if (plpLink) handleNavigateToPlp({ plpCategoryId: plpLink });
    else if (onPress && (await openUrl(onPress))) {
      reportPageClick('pdp_offer_banner', product, { trackId });
    }
  }
  return (
    <SectionFrame name={GLOBAL_OFFER_BANNER}>
      <Touchable label={strings.offer} onPress={handlePress}>
        <AutoHeightImage
          uri={bannerImageLink}
          width={width}
          heightRatio={0.22}
          style={imageStyle}
        />
      </Touchable>
    </SectionFrame>
  );
}
