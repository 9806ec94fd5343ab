import type { PlpMetaData } from '#/core/records/listing';

import { listBanners } from '../../data/listBanners';
import { categories } from '../../data/categories';
import type { CategoryPath } from '../../data/categories';
import { protocolRelativeUrl } from '../../http/requestContext';
import type { RequestContext } from '../../http/requestContext';
import { allProducts } from '../../shop/catalogue';
import { flashSale } from '../../shop/catalogue/flashSale';
import type { ProductList } from '../../shop/catalogue/lists';

/** What a list tells of itself: its name, its banner and the lists inside it. */
export function metaOf(
  list: ProductList,
  category: string | null | undefined,
  call: RequestContext,
): PlpMetaData {
  const path = (category ?? '').replace(/^\/+|\/+$/g, '');
  const room = listBanners[path as CategoryPath];
  const banner = room && {
    imageLink: protocolRelativeUrl(call, `/media/rooms/${room}-wide.webp`),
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
      title: categories[shelf],
      bannerLink: protocolRelativeUrl(call, pictureOf(call, shelf)),
    })),
    ...(sale && {
      is_flashsale: 'Yes',
      flash_sale_starts: sale.startDate,
      flash_sale_ends: sale.endDate,
    }),
  };
}

/** One step down from a department or an aisle. */
function shelvesIn(path: string): CategoryPath[] {
  if (!(path in categories)) return [];
  const depth = path.split('/').length + 1;
  const inside = (Object.keys(categories) as CategoryPath[]).filter(
    (shelf) => shelf.startsWith(`${path}/`) && shelf.split('/').length === depth,
  );
  return inside.length > 1 ? inside : [];
}

function pictureOf({ shop }: RequestContext, shelf: CategoryPath): string {
  const product = allProducts(shop).find(({ design }) => design.category.startsWith(shelf));
  return product?.images[0] ?? '';
}
