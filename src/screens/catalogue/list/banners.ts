import { prependHttpsIfNotExists } from '#/core/links';
import type { PlpMetaData, ProductList } from '#/core/records/listing';
import { store } from '#/core/store';
import { waitAtMost } from '#/core/wait';
import { getImageSize } from '#/platform/image';

/** Height divided by width of each loaded banner, by URL. */
export const bannerHeightRatios = new Map<string, number>();

const MAX_WAIT_MS = 300;

/** Measures the banners before the list is shown, so that they don’t push the products down. */
export async function measureBanners({ meta, blocks }: ProductList) {
  const { country, language } = store.getState().auth;
  const listBanner = (meta as PlpMetaData | null)?.plp_banner?.bannerLink?.[country]?.[language];
  const banners = [listBanner?.imageLink, ...(blocks ?? []).map(({ bannerLink }) => bannerLink)];
  const unmeasured = banners.filter((uri) => uri && !bannerHeightRatios.has(uri)) as string[];
  if (unmeasured.length > 0) {
    await waitAtMost(MAX_WAIT_MS, Promise.allSettled(unmeasured.map(measure)));
  }
}

async function measure(uri: string) {
  const { width, height } = await getImageSize(prependHttpsIfNotExists(uri));
  bannerHeightRatios.set(uri, height / width);
}
