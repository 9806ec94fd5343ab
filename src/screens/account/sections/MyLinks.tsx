import { MY_LINKS, PAYMENT_METHOD_COMPONENT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT, SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { parseLink, openUrl } from '#/core/links';
import { navigate } from '#/core/routes';
import { type ByCountry, useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { getSiteUrl } from '../webPage/siteUrl';
import { type AccountLinkItem, TileSection } from './TileSection';

interface MyLinkItem extends AccountLinkItem {
  disabled?: boolean;
  /** Empty for all countries. */
  countriesEnabled?: string[];
  /** Required for the links to the profile and the addresses. */
  customized?: boolean;
  plpKey?: string;
}

const noLinks: MyLinkItem[] = [];
const defaultTexts = {
  sections: noLinks,
  sectionsV2: noLinks,
  sectionsV3: noLinks,
  sectionsV4: noLinks,
  sectionsV5: noLinks,
  myLinksTitle: '',
  myLinksSeperator: true,
};
const defaultPaymentConfig = { saveCardMobileAppV2: {} as ByCountry<boolean> };

/** Links to the customer’s own data, such as addresses and saved cards. */
export function MyLinks() {
  const texts = useTexts(SCREEN_NAME_MY_ACCOUNT, MY_LINKS, defaultTexts);
  const { saveCardMobileAppV2 } = useConfig(
    SCREEN_NAME_CHECKOUT,
    PAYMENT_METHOD_COMPONENT,
    defaultPaymentConfig,
  );
  const { authToken, country } = useAppSelector((state) => state.auth);
  if (!authToken) return null;

  const { sections, sectionsV2, sectionsV3, sectionsV4, sectionsV5 } = texts;
  const availableLinks = [sections, sectionsV2, sectionsV3, sectionsV4, sectionsV5]
    .flat()
    .filter(
      ({ id, disabled, countriesEnabled }) =>
        !disabled &&
        (id !== 'card_details' || saveCardMobileAppV2[country] === true) &&
        (!countriesEnabled?.length || countriesEnabled.includes(country)),
    );
  return (
    <TileSection
      title={texts.myLinksTitle}
      items={availableLinks}
      onPress={openLink}
      hasSeparator={texts.myLinksSeperator}
    />
  );
}

const linkHandlers: Partial<Record<string, (item: MyLinkItem) => void>> = {
  dashboard: ({ customized }) => customized && navigate('Profile_Settings'),
  'address-book': ({ customized }) =>
    customized && navigate('AddressListing', { comeFromSettings: true }),
  security_privacy: () => navigate('PRIVACY_SECURITY'),
  wishlist: () => navigate('WishList', { comeFromSettings: true }),
  wallet: () => navigate('SCREEN_NAME_WALLET_MOBILE_APP'),
  vouchers: () => navigate('SCREEN_NAME_COUPON_AND_VOUCHERS_MOBILE_APP'),
  card_details: () => navigate('CardDetails'),
  tovra: () => navigate('tovra'),
  giftcard: ({ plpKey, title }) =>
    plpKey &&
    navigate('PLP', {
      plpCategoryId: plpKey,
      plpCategoryName: title,
      completeUrlObj: parseLink(plpKey),
    }),
};

function openLink(item: MyLinkItem) {
  const handler = linkHandlers[item.id];
  if (handler) handler(item);
  else if (item.externalLink) void openUrl(item.externalLink);
  else navigate('MY_ACCOUNT_WEB_VIEW', { url: getSiteUrl(`my-account/${item.id}?isApp=1`) });
}
