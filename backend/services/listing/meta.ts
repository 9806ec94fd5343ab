import type { PlpMetaData } from '#/core/records/listing';

import { listBanners } from '../../data/listBanners';
import { shelves } from '../../data/shelves';
import type { Shelf } from '../../data/shelves';
import { withoutScheme } from '../../frame/call';
import type { Call } from '../../frame/call';
import { allProducts } from '../../shop/catalogue';
import { flashSale } from '../../shop/catalogue/flashSale';
import type { List } from '../../shop/catalogue/lists';

/** What a list tells of itself: its name, its banner and the lists inside it. */
export function metaOf(list: List, category: string | null | undefined, call: Call): PlpMetaData {
  const path = (category ?? '').replace(/^\/+|\/+$/g, '');
  const room = listBanners[path as Shelf];
  const banner = room && {
    imageLink: withoutScheme(call, `/media/rooms/${room}-wide.webp`),
    height: 200,
  };
  const sale = path === 'flash-sale' ? flashSale(call.shop) : undefined;

  return {
    en_title: list.title?.en,
    ar_title: list.title?.ar,
    categoryId: path,
    image_orientation: path.startsWith('outdoor') ? 'Landscape' : 'Square',
    ...(banner && {
      plp_banner: { bannerLink: { [call.country]: { [call.language]: banner } } },
    }),
    top_categories: shelvesIn(path).map((shelf) => ({
      target: shelf,
      title: shelves[shelf],
      bannerLink: withoutScheme(call, pictureOf(call, shelf)),
    })),
    ...(sale && {
      is_flashsale: 'Yes',
      flash_sale_starts: sale.startDate,
      flash_sale_ends: sale.endDate,
    }),
  };
}

/** One step down from a department or an aisle. */
function shelvesIn(path: string): Shelf[] {
  if (!(path in shelves)) return [];
  const depth = path.split('/').length + 1;
  const inside = (Object.keys(shelves) as Shelf[]).filter(
    (shelf) => shelf.startsWith(`${path}/`) && shelf.split('/').length === depth,
  );
  return inside.length > 1 ? inside : [];
}

function pictureOf({ shop }: Call, shelf: Shelf): string {
  const product = allProducts(shop).find(({ design }) => design.shelf.startsWith(shelf));
  return product?.pictures[0] ?? '';
}
