/*
 * Builds the metadata that accompanies a product list. The requested category is normalised to a
 * path first, and this path then selects the room banner, the flash sale and the subcategory
 * tiles. Parts that don't apply are left out of the result, not sent as empty values.
 */
import type { PlpMetaData } from '#/core/records/listing';

import { listBanners } from '../../data/listBanners';
import { categories } from '../../data/categories';
import type { CategoryPath } from '../../data/categories';
import { protocolRelativeUrl } from '../../http/requestContext';
import type { RequestContext } from '../../http/requestContext';
import { allProducts } from '../../shop/catalogue';
import { flashSale } from '../../shop/catalogue/flashSale';
import type { ProductList } from '../../shop/catalogue/lists';

/** The title, banner, subcategories and flash sale of a list. */
export function metaOf(
  list: ProductList,
  category: string | null | undefined,
  context: RequestContext,
): PlpMetaData {
  // `/furniture/living-room/` becomes `furniture/living-room`, and a missing category an empty
  // path. The lookups below need this exact form.
  const path = (category ?? '').replace(/^\/+|\/+$/g, '');
  const room = listBanners[path as CategoryPath];
  const banner = room && {
    imageLink: protocolRelativeUrl(context, `/media/rooms/${room}-wide.webp`),
    height: 200,
  };
  const sale = path === 'flash-sale' ? flashSale(context.shop) : undefined;

  // Spreading an undefined `banner` or `sale` adds no fields.
  return {
    en_title: list.title?.en,
    ar_title: list.title?.ar,
    categoryId: path,
    image_orientation: path.startsWith('outdoor') ? 'Landscape' : 'Square',
    ...(banner && {
      plp_banner: { bannerLink: { [context.country]: { [context.language]: banner } } },
    }),
    top_categories: subcategoriesOf(path).map((subcategory) => ({
      target: subcategory,
      title: categories[subcategory],
      bannerLink: protocolRelativeUrl(context, categoryImageOf(context, subcategory)),
    })),
    ...(sale && {
      is_flashsale: 'Yes',
      flash_sale_starts: sale.startDate,
      flash_sale_ends: sale.endDate,
    }),
  };
}

/** Direct subcategories, if there’s more than one. */
function subcategoriesOf(path: string): CategoryPath[] {
  // Search results and special lists such as an unknown path have no entry here and so no tiles.
  if (!(path in categories)) return [];
  // For `furniture` the depth is 2, so `furniture/bedroom` qualifies but `furniture/bedroom/beds`
  // is too deep.
  const depth = path.split('/').length + 1;
  const subcategories = (Object.keys(categories) as CategoryPath[]).filter(
    (subcategory) => subcategory.startsWith(`${path}/`) && subcategory.split('/').length === depth,
  );
  return subcategories.length > 1 ? subcategories : [];
}

function categoryImageOf({ shop }: RequestContext, subcategory: CategoryPath): string {
  // A prefix match also finds products in deeper categories. The first one found supplies the
  // image.
  const product = allProducts(shop).find(({ design }) => design.category.startsWith(subcategory));
  return product?.images[0] ?? '';
}
