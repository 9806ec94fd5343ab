import { REACH_TO_US } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { localizeUrl, openUrl } from '#/core/links';
import { navigate } from '#/core/routes';
import { type ByCountry, useConfig, useTexts } from '#/core/settings';
import { store } from '#/core/store';
import { device } from '#/platform/device';
import { links } from '#/platform/links';

import { getSiteUrl } from '../webPage/siteUrl';
import { type AccountLinkItem, TileSection } from './TileSection';

const noLinks: AccountLinkItem[] = [];
const defaultTexts = {
  sections: noLinks,
  sectionsV2: noLinks,
  sectionsV3: noLinks,
  reachToUsTitleV2: 'MORE SERVICES',
  reachToUsSeperator: true,
  trackOrderPostId: 'track-order',
};
const defaultConfig = {
  iOSStoreLink: '',
  androidStoreLink: '',
  enableNewLinks: false,
  /** The base URL of the help pages, to which the language is added. */
  reachToUsLink: '',
  contactInfoLink: {} as { countries?: ByCountry<{ linkEnd?: string }> },
};

/** Links to services that don’t require an account. */
export function ReachToUs() {
  const texts = useTexts(SCREEN_NAME_MY_ACCOUNT, REACH_TO_US, defaultTexts);
  const config = useConfig(SCREEN_NAME_MY_ACCOUNT, REACH_TO_US, defaultConfig);
  return (
    <TileSection
      title={texts.reachToUsTitleV2}
      items={[texts.sections, texts.sectionsV2, texts.sectionsV3].flat()}
      onPress={(item) => openLink(item, { ...texts, ...config })}
      hasSeparator={texts.reachToUsSeperator}
    />
  );
}

type Settings = typeof defaultTexts & typeof defaultConfig;

function openLink({ id, externalLink }: AccountLinkItem, settings: Settings) {
  const handler = linkHandlers[id];
  if (handler) handler(settings);
  else void openUrl(externalLink || getSiteUrl(`${id}?isApp=1`));
}

/** Links that don’t open the web page named after their id. */
const linkHandlers: Partial<Record<string, (settings: Settings) => void>> = {
  ideas: () => navigate('Ideas Screen'),
  'track-order': ({ trackOrderPostId }) => openUrl(getSiteUrl(`${trackOrderPostId}?isApp=1`)),
  help: ({ enableNewLinks, reachToUsLink }) =>
    enableNewLinks && openUrl(reachToUsLink + store.getState().auth.language),
  'contact-us'({ enableNewLinks, reachToUsLink, contactInfoLink }) {
    const { country, language } = store.getState().auth;
    const { linkEnd = '' } = contactInfoLink.countries?.[country] ?? {};
    if (enableNewLinks) void openUrl(`${reachToUsLink}${language}/${linkEnd}`);
  },
  review({ iOSStoreLink, androidStoreLink }) {
    const storeLink = device.os === 'ios' ? iOSStoreLink : androidStoreLink;
    if (storeLink) void links.open(localizeUrl(storeLink));
  },
};
