import { openUrl } from '#/core/links';
import type { ProductDetail } from '#/core/records/catalogue';
import { goHome, push } from '#/core/routes';
import { handleNavigateToPlpPush } from '#/screens/catalogue/actions/openList';

type BannerGroup = NonNullable<NonNullable<ProductDetail['pdpBanners']>[number]>;
export type PdpBannerMedia = NonNullable<NonNullable<BannerGroup['media']>[number]>;

/** Opens a screen, by the target mode of the banner. */
const openTarget: Partial<Record<string, (link: string) => void>> = {
  plp: (link) => handleNavigateToPlpPush({ plpCategoryId: link }),
  pdp: (urlKey) => push('PDP', { urlKey }),
  landingpage: (pageId) => push('LandingPage', { pageId, isLandingPage: true }),
  home: goHome,
};

/** Opens the target of a banner, or the details of its coupon. */
export function openBanner({ appLink }: PdpBannerMedia, showCoupon: () => void) {
  const { isInternal, targetLink, targetMode } = appLink ?? {};
  const link = targetLink ?? '';
  const mode = (targetMode ?? '').toLowerCase();
  if (!isInternal) {
    if (link) void openUrl(link);
  } else if (mode === 'popup') {
    showCoupon();
  } else {
    openTarget[mode]?.(link);
  }
}
