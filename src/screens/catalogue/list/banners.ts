import { prependHttpsIfNotExists } from '#/core/links';
import type { PlpMetaData, ProductList } from '#/core/records/listing';
import { store } from '#/core/store';
import { atMost } from '#/core/wait';
import { loadImage } from '#/platform/image';

/** The heights of banners as parts of their widths, as far as they were loaded. */
export const proportions = new Map<string, number>();

/** How long a list waits for its banners at the most. */
const PATIENCE_MS = 300;

/** Learns how high the banners of a page are: else they would push the products down once they come. */
export async function measureBanners({ meta, blocks }: ProductList) {
  const { country, language } = store.getState().auth;
  const ofList = (meta as PlpMetaData | null)?.plp_banner?.bannerLink?.[country]?.[language];
  const banners = [ofList?.imageLink, ...(blocks ?? []).map(({ bannerLink }) => bannerLink)];
  const unknown = banners.filter((uri) => uri && !proportions.has(uri)) as string[];
  if (unknown.length > 0) {
    await atMost(PATIENCE_MS, Promise.allSettled(unknown.map(measure)));
  }
}

async function measure(uri: string) {
  const { width, height } = await loadImage(prependHttpsIfNotExists(uri));
  proportions.set(uri, height / width);
}
