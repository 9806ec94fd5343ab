import { getPromoSku } from '#/core/links';
import type { PageWidget } from '#/core/records/content';
import { goHome, navigate, push } from '#/core/routes';
import { openSheet } from '#/core/sheets';
import { handleNavigateToPlp } from '#/screens/catalogue/actions/openList';

import type { ContentScreen } from '../contentTypes';

interface Target {
  link?: string | null;
  /** The product that a list shows first, if the link does not tell it. */
  sku?: string | null;
  /** What a list is called. */
  title?: string;
  screenName?: ContentScreen;
  /** The banner whose button was pressed; advisers are told of it. */
  banner?: PageWidget;
}

/** What editors choose between. */
const openings = {
  PLP({ link, sku = getPromoSku({ link }), title, screenName }) {
    handleNavigateToPlp({
      plpCategoryId: link ?? '',
      plpCategoryName: title,
      previous_screen: screenName,
      _sku: sku ?? undefined,
    });
  },
  PDP: ({ link }) => navigate('PDP', { urlKey: link ?? '' }),
  // Above the page that is open: the way back leads through it.
  'Landing Page': ({ link }) => push('LandingPage', { pageId: link ?? '', isLandingPage: true }),
  Popup({ link, banner }) {
    const leadType = link?.split('?leadType=')[1]?.split('&')[0];
    if (leadType || banner) openSheet('enquiry', { leadType, product_features: banner });
  },
  Home: () => goHome(),
} satisfies Record<string, (target: Target) => void>;

export type TargetMode = keyof typeof openings;

/** Whatever else an editor wrote leads to a list. */
export const toTargetMode = (written = ''): TargetMode =>
  Object.hasOwn(openings, written) ? (written as TargetMode) : 'PLP';

export const openTarget = (mode: TargetMode, target: Target) => openings[mode](target);
