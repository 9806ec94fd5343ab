import { PDP_CLICK_AND_COLLECT_STRIP } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { type ByCountry, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { useProductPage } from '../page';
import { type CountryPage, openCountryPage } from './openCountryPage';
import { PdpMessage } from './PdpMessage';

const defaults = {
  description: 'This product is available for Click & Collect',
  extraNote: 'Place an order for this product now and choose your preferred store for collection.',
  extraLinkLabel: 'Learn More',
  links: {} as ByCountry<CountryPage>,
};

export function ClickAndCollectStrip() {
  const { extraLinkLabel, links, ...texts } = useTexts(
    SCREEN_NAME_PDP,
    PDP_CLICK_AND_COLLECT_STRIP,
    defaults,
  );
  const { product } = useProductPage();
  const page = links[useAppSelector(({ auth }) => auth.country)];
  return (
    <PdpMessage
      icon="collect"
      description={texts.description}
      extraNote={texts.extraNote}
      extraLink={page && extraLinkLabel}
      extraLinkOnPress={() => page && openCountryPage(page, product, 'click_and_collection')}
    />
  );
}
