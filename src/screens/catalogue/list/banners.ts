import { prependHttpsIfNotExists } from '#/core/links';
import type { PlpMetaData, ProductList } from '#/core/records/listing';
import { store } from '#/core/store';
import { waitAtMost } from '#/core/wait';
import { getImageSize } from '#/platform/image';

/** The height of each loaded banner, divided by its width. */
export const bannerHeightRatios = new Map<string, number>();

/** How long a list waits for its banners at the most. */
const PATIENCE_MS = 300;

/** Measures the banners of a page, so that they do not push the products down as they load. */
export async function measureBanners({ meta, blocks }: ProductList) {
  const { country, language } = store.getState().auth;
  const ofList = (meta as PlpMetaData | null)?.plp_banner?.bannerLink?.[country]?.[language];
  const banners = [ofList?.imageLink, ...(blocks ?? []).map(({ bannerLink }) => bannerLink)];
  const unknown = banners.filter((uri) => uri && !bannerHeightRatios.has(uri)) as string[];
  if (unknown.length > 0) {
    await waitAtMost(PATIENCE_MS, Promise.allSettled(unknown.map(measure)));
  }
}

async function measure(uri: string) {
  const { width, height } = await getImageSize(prependHttpsIfNotExists(uri));
  bannerHeightRatios.set(uri, height / width);
}
