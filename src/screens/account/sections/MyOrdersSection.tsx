import { MY_ORDERS_SECTION } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { openUrl } from '#/core/links';
import { navigate } from '#/core/routes';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { getSiteUrl } from '../webPage/siteUrl';
import { type AccountLinkItem, TileSection } from './TileSection';

const defaultTexts = {
  reachToUsTitleV2: 'MY ORDERS',
  sectionsV2: [] as AccountLinkItem[],
  reachToUsSeperator: true,
};

export function MyOrdersSection() {
  const texts = useTexts(SCREEN_NAME_MY_ACCOUNT, MY_ORDERS_SECTION, defaultTexts);
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  if (!isSignedIn) return null;
  return (
    <TileSection
      title={texts.reachToUsTitleV2}
      items={texts.sectionsV2}
      onPress={openLink}
      hasSeparator={texts.reachToUsSeperator}
    />
  );
}

function openLink({ id, externalLink }: AccountLinkItem) {
  if (id === 'orders') navigate('MyOrders');
  else if (id === 'returns') navigate('SCREEN_NAME_RETURNS');
  else void openUrl(externalLink || getSiteUrl(`${id}?isApp=1`));
}
