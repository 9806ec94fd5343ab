/*
 * Builds the tabs of the categories screen from the category table and the product list. A content
 * tab holds a room banner, grids of subcategories and a row of favourites, while a link tab holds
 * only a target and no rows. Category paths drive it all: the number of slash-separated segments
 * gives the level, and path prefixes decide which products belong. Tile images come from matching
 * products, so the two data sets must stay in step.
 */
import type { PageRow, PageTab } from '#/core/records/content';

import { roomVideos } from '../videos';
import type { CatalogueProduct } from '../products';
import { products } from '../products';
import { categories } from '../categories';
import type { CategoryPath } from '../categories';
import { linkToList } from './pageBuilder';
import type { PageBuilder } from './pageBuilder';

/** Tabs of the categories screen. The last ones link to other screens. */
export function categoryTabs(builder: PageBuilder): PageTab[] {
  // The rows of all nine content tabs are built on every call, not when a tab is opened.
  const { localize } = builder;
  return [
    createTab(builder, 'furniture/living-room', 'living-sand'),
    createTab(builder, 'furniture/bedroom', 'bedroom-oatmeal'),
    createTab(builder, 'furniture/dining', 'dining-oak'),
    createTab(builder, 'furniture/office', 'office-white'),
    createTab(builder, 'mattresses', 'bedroom-navy'),
    createTab(builder, 'decor', 'living-teal'),
    createTab(builder, 'outdoor', 'outdoor'),
    createTab(builder, 'bath', 'bath'),
    createTab(builder, 'kitchen', 'kitchen'),
    {
      ...createLinkTab(
        `/landing/${builder.linkToLandingPage('summer-sale').targetLink}`,
        localize('Summer Sale', 'تخفيضات الصيف'),
      ),
      badgeText: localize('HOT', 'مميز'),
      badgeBg: '#D12E27',
      badgeColor: '#FFFFFF',
    },
    createLinkTab('/c/new-in', localize('New In', 'وصل حديثاً')),
    createLinkTab(
      `/p${builder.linkToProduct('gift-card', 'gold').targetLink}`,
      localize('Gift Card', 'بطاقة هدايا'),
    ),
  ];
}

/**
 * The link doubles as tabTitle, just as createTab uses the category path there, so two link tabs
 * with the same target would share a tabTitle.
 */
const createLinkTab = (targetLink: string, title: string): PageTab => ({
  title,
  tabTitle: targetLink,
  targetLink,
  extraData: { independentLink: true },
});

/**
 * The room name picks both the still image and the video. A room not listed in roomVideos gets
 * undefined as its video and keeps just the image.
 */
function createTab(builder: PageBuilder, path: CategoryPath, room: string): PageTab {
  const title = builder.localize(categories[path].en, categories[path].ar);
  return {
    title,
    tabTitle: path,
    selectRows: [
      {
        type: 'BannerCarousel',
        rowName: `${path}-room`,
        widgets: [
          builder.widget(`${path}-room`, builder.room(room, 'wide'), {
            title,
            mobileVideoUrl: roomVideos.includes(room)
              ? builder.videoUrl(`/media/videos/${room}-wide.mp4`)
              : undefined,
            ...linkToList(path),
          }),
        ],
      },
      ...createCategoryGrids(builder, path),
      createFavourites(builder, path),
    ],
  };
}

/**
 * Without a third entry, as for sofas, badgeBg stays undefined.
 */
const badges: Partial<Record<CategoryPath, [en: string, ar: string, ground?: string]>> = {
  'furniture/living-room/sofas': ['SALE', 'تخفيضات'],
  'mattresses/mattresses/spring': ['TOP', 'الأبرز', '#1F7A46'],
  'kitchen/cooking/cookware': ['NEW', 'جديد', '#333333'],
};

/** Larger tiles for categories with few subcategories. */
const columns: Partial<Record<string, number>> = { outdoor: 1, kitchen: 2 };

/** One collapsible grid per subcategory. */
function createCategoryGrids(builder: PageBuilder, path: CategoryPath): PageRow[] {
  // Depth counts segments of the whole path, not levels below the parent: 'kitchen' with depth 2
  // finds 'kitchen/cooking' but not 'kitchen/cooking/cookware'. Results keep the key order of the
  // category table.
  const findSubcategories = (parent: string, depth: number) =>
    (Object.keys(categories) as CategoryPath[]).filter(
      (category) => category.startsWith(`${parent}/`) && category.split('/').length === depth,
    );
  // A path with a slash, such as 'furniture/living-room', is its own single group; 'kitchen' gets
  // one grid per two-segment child.
  const subcategories = path.includes('/') ? [path] : findSubcategories(path, 2);
  return subcategories.map((subcategory, index) => ({
    type: 'ImageGrid',
    rowName: subcategory,
    title: builder.localize(categories[subcategory].en, categories[subcategory].ar),
    gridSizeMobile: columns[path] ?? 3,
    // Only the first two grids are expanded initially.
    ctgryExpanded: index < 2,
    widgets: [subcategory, ...findSubcategories(subcategory, 3)].map((category) => {
      const isAll = category === subcategory;
      // Taking the last product for "View all" and the first for the others keeps neighbouring
      // images apart when a category has several products.
      const { kind, finish } = isAll ? findLastProduct(category) : findFirstProduct(category);
      const name = categories[category];
      // The fallback to an empty array covers both the "View all" tile and categories without a
      // badge, leaving all three values undefined.
      const [en, ar, background] = (!isAll && badges[category]) || [];
      return builder.widget(category, builder.productImage(kind, finish), {
        title: isAll
          ? builder.localize('View all', 'عرض الكل')
          : builder.localize(name.en, name.ar),
        badgeText: en && builder.localize(en, ar ?? en),
        badgeBg: background,
        ...linkToList(category),
      });
    }),
  }));
}

/**
 * Keeps every second match, counted after the first filter, up to eight: 20 matches leave 10, of
 * which 8 are shown. A single match has index 0 and gives an empty row.
 */
const createFavourites = (builder: PageBuilder, path: CategoryPath): PageRow => ({
  type: 'ImageScroller',
  rowName: `${path}-favourites`,
  title: builder.localize('Loved by shoppers', 'يحبها المتسوقون'),
  widgets: products
    .filter(
      ({ design, isListed, members }) => isListed && !members && design.category.startsWith(path),
    )
    .filter((_, index) => index % 2 === 1)
    .slice(0, 8)
    .map(({ kind, finish, name }) =>
      builder.widget(`${kind}-${finish}`, builder.productImage(kind, finish), {
        title: builder.localize(name.en, name.ar),
        ...builder.linkToProduct(kind, finish),
      }),
    ),
});

/**
 * The slash added to both sides lets a category match itself and its descendants, but not a
 * sibling whose name merely starts the same way.
 */
const isInCategory =
  (category: CategoryPath) =>
  ({ design, members }: CatalogueProduct) =>
    !members && `${design.category}/`.startsWith(`${category}/`);

/**
 * Every category shown in a grid needs at least one product without members, because the caller
 * destructures the result and would throw on undefined.
 */
const findFirstProduct = (category: CategoryPath) => products.find(isInCategory(category))!;
const findLastProduct = (category: CategoryPath) => products.findLast(isInCategory(category))!;
