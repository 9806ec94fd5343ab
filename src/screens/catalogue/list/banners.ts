import { prependHttpsIfNotExists } from '#/core/links';
import type { PlpMetaData, ProductList } from '#/core/records/listing';
import { store } from '#/core/store';
import { atMost } from '#/core/wait';
import { loadImage } from '#/platform/image';

/** The height of each loaded banner, divided by its width. */
export const proportions = new Map<string, number>();

/** How long a list waits for its banners at the most. */
const PATIENCE_MS = 300;

/** Measures the banners of a page, so that they do not push the products down as they load. */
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
