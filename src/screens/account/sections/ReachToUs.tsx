import { REACH_TO_US } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { openUrl } from '#/core/links';
import { navigate } from '#/core/routes';
import { type ByCountry, useConfig, useTexts } from '#/core/settings';
import { store } from '#/core/store';
import { device } from '#/platform/device';
import { links } from '#/platform/links';

import { getSiteUrl } from '../webPage/siteUrl';
import { type AccountLinkItem, TileSection } from './TileSection';

const none: AccountLinkItem[] = [];
const defaults = {
  sections: none,
  sectionsV2: none,
  sectionsV3: none,
  reachToUsTitleV2: 'MORE SERVICES',
  reachToUsSeperator: true,
  trackOrderPostId: 'track-order',
};
const switches = {
  iOSStoreLink: '',
  androidStoreLink: '',
  enableNewLinks: false,
  /** Where the pages that help begin; the language follows. */
  reachToUsLink: '',
  contactInfoLink: {} as { countries?: ByCountry<{ linkEnd?: string }> },
};

/** Services for everybody. */
export function ReachToUs() {
  const texts = useTexts(SCREEN_NAME_MY_ACCOUNT, REACH_TO_US, defaults);
  const config = useConfig(SCREEN_NAME_MY_ACCOUNT, REACH_TO_US, switches);
  return (
    <TileSection
      title={texts.reachToUsTitleV2}
      items={[texts.sections, texts.sectionsV2, texts.sectionsV3].flat()}
      onPress={(item) => open(item, { ...texts, ...config })}
      hasSeparator={texts.reachToUsSeperator}
    />
  );
}

type Settings = typeof defaults & typeof switches;

function open({ id, externalLink }: AccountLinkItem, settings: Settings) {
  const openOwn = ownLinks[id];
  if (openOwn) openOwn(settings);
  else void openUrl(externalLink || getSiteUrl(`${id}?isApp=1`));
}

/** The links that lead elsewhere than to the page of their name. */
const ownLinks: Partial<Record<string, (settings: Settings) => void>> = {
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
    const page = device.os === 'ios' ? iOSStoreLink : androidStoreLink;
    if (page) void links.open(page);
  },
};
