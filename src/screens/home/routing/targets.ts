import { getPromoSku } from '#/core/links';
import type { PageWidget } from '#/core/records/content';
import { goHome, navigate, push } from '#/core/routes';
import { openSheet } from '#/core/sheets';
import { handleNavigateToPlp } from '#/screens/catalogue/actions/openList';

import type { ContentScreen } from '../contentTypes';

interface Target {
  link?: string | null;
  /** Product to show first in a list. Defaults to the one in the link. */
  sku?: string | null;
  /** Title of a product list. */
  title?: string;
  screenName?: ContentScreen;
  /** The banner whose button was pressed, sent along with an enquiry. */
  banner?: PageWidget;
}

/** By target mode in the CMS. */
const targetHandlers = {
  PLP({ link, sku = getPromoSku({ link }), title, screenName }) {
    handleNavigateToPlp({
      plpCategoryId: link ?? '',
      plpCategoryName: title,
      previous_screen: screenName,
      _sku: sku ?? undefined,
    });
  },
  PDP: ({ link }) => navigate('PDP', { urlKey: link ?? '' }),
  // Pushed, so that going back returns to a previous landing page.
  'Landing Page': ({ link }) => push('LandingPage', { pageId: link ?? '', isLandingPage: true }),
  Popup({ link, banner }) {
    const leadType = link?.split('?leadType=')[1]?.split('&')[0];
    if (leadType || banner) openSheet('enquiry', { leadType, product_features: banner });
  },
  Home: () => goHome(),
} satisfies Record<string, (target: Target) => void>;

export type TargetMode = keyof typeof targetHandlers;

/** Unknown modes open a product list. */
export const toTargetMode = (targetMode = ''): TargetMode =>
  Object.hasOwn(targetHandlers, targetMode) ? (targetMode as TargetMode) : 'PLP';

export const openTarget = (mode: TargetMode, target: Target) => targetHandlers[mode](target);
