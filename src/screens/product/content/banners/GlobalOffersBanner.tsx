import { Touchable, useFrameSize, useWords, WideImage } from '#/components';
import { GLOBAL_OFFER_BANNER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { openPage } from '#/core/links';
import { type ByCountry, useSwitches, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { handleNavigateToPlp } from '#/screens/catalogue/actions/openList';

import { useProductPage } from '../../page';
import { reportPageClick } from '../../reportPageClick';
import { SectionFrame } from '../../SectionFrame';

interface Offer {
  bannerImageLink?: string;
  /** The list that it leads to; without one it leads to a web page. */
  plpLink?: string;
  onPress?: string;
  trackId?: string;
}

const defaults: ByCountry<Offer> = {};
const switches = { imageStyle: {} };

/** What is on offer in the whole shop. */
export function GlobalOffersBanner() {
  const offers = useTexts(SCREEN_NAME_PDP, GLOBAL_OFFER_BANNER, defaults);
  const { imageStyle } = useSwitches(SCREEN_NAME_PDP, GLOBAL_OFFER_BANNER, switches);
  const { product } = useProductPage();
  const { width } = useFrameSize();
  const words = useWords();
  const { bannerImageLink, plpLink, onPress, trackId } =
    offers[useAppSelector(({ auth }) => auth.country)] ?? {};
  if (!bannerImageLink) return null;

  async function press() {
    if (plpLink) handleNavigateToPlp({ plpCategoryId: plpLink });
    else if (onPress && (await openPage(onPress))) {
      reportPageClick('pdp_offer_banner', product, { trackId });
    }
  }
  return (
    <SectionFrame name={GLOBAL_OFFER_BANNER}>
      <Touchable label={words.offer} onPress={press}>
        <WideImage uri={bannerImageLink} width={width} proportion={0.22} style={imageStyle} />
      </Touchable>
    </SectionFrame>
  );
}
