import { openUrl } from '#/core/links';
import type { ProductDetail } from '#/core/records/catalogue';
import { goHome, push } from '#/core/routes';
import { handleNavigateToPlpPush } from '#/screens/catalogue/actions/openList';

type BannerGroup = NonNullable<NonNullable<ProductDetail['pdpBanners']>[number]>;
export type PdpBannerMedia = NonNullable<NonNullable<BannerGroup['media']>[number]>;

/** Where the links of the catalogue's banners lead inside of the app. */
const openings: Partial<Record<string, (link: string) => void>> = {
  plp: (link) => handleNavigateToPlpPush({ plpCategoryId: link }),
  pdp: (urlKey) => push('PDP', { urlKey }),
  landingpage: (pageId) => push('LandingPage', { pageId, isLandingPage: true }),
  home: goHome,
};

/** Follows a banner. One with a coupon shows its details. */
export function openBanner({ appLink }: PdpBannerMedia, showCoupon: () => void) {
  const { isInternal, targetLink, targetMode } = appLink ?? {};
  const link = targetLink ?? '';
  const mode = (targetMode ?? '').toLowerCase();
  if (!isInternal) {
    if (link) void openUrl(link);
  } else if (mode === 'popup') {
    showCoupon();
  } else {
    openings[mode]?.(link);
  }
}
