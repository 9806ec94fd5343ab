import type { PageRow, PageTab } from '#/core/records/content';

import { roomVideos } from '../videos';
import type { CatalogueProduct } from '../products';
import { products } from '../products';
import { categories } from '../categories';
import type { CategoryPath } from '../categories';
import { linkToList } from './pageBuilder';
import type { PageBuilder } from './pageBuilder';

/** The tabs of the categories page: each opens its shelves, the last ones lead elsewhere. */
export function categoryTabs(kit: PageBuilder): PageTab[] {
  const { localize } = kit;
  return [
    tab(kit, 'furniture/living-room', 'living-sand'),
    tab(kit, 'furniture/bedroom', 'bedroom-oatmeal'),
    tab(kit, 'furniture/dining', 'dining-oak'),
    tab(kit, 'furniture/office', 'office-white'),
    tab(kit, 'mattresses', 'bedroom-navy'),
    tab(kit, 'decor', 'living-teal'),
    tab(kit, 'outdoor', 'outdoor'),
    tab(kit, 'bath', 'bath'),
    tab(kit, 'kitchen', 'kitchen'),
    {
      ...link(
        `/landing/${kit.linkToLandingPage('summer-sale').targetLink}`,
        localize('Summer Sale', 'تخفيضات الصيف'),
      ),
      badgeText: localize('HOT', 'مميز'),
      badgeBg: '#D12E27',
      badgeColor: '#FFFFFF',
    },
    link('/c/new-in', localize('New In', 'وصل حديثاً')),
    link(
      `/p${kit.linkToProduct('gift-card', 'gold').targetLink}`,
      localize('Gift Card', 'بطاقة هدايا'),
    ),
  ];
}

const link = (targetLink: string, title: string): PageTab => ({
  title,
  tabTitle: targetLink,
  targetLink,
  extraData: { independentLink: true },
});

function tab(kit: PageBuilder, path: CategoryPath, room: string): PageTab {
  const title = kit.localize(categories[path].en, categories[path].ar);
  return {
    title,
    tabTitle: path,
    selectRows: [
      {
        type: 'BannerCarousel',
        rowName: `${path}-room`,
        widgets: [
          kit.widget(`${path}-room`, kit.room(room, 'wide'), {
            title,
            mobileVideoUrl: roomVideos.includes(room)
              ? kit.videoUrl(`/media/videos/${room}-wide.mp4`)
              : undefined,
            ...linkToList(path),
          }),
        ],
      },
      ...groupsIn(kit, path),
      favourites(kit, path),
    ],
  };
}

/** What editors point out, by shelf. */
const badges: Partial<Record<CategoryPath, [en: string, ar: string, ground?: string]>> = {
  'furniture/living-room/sofas': ['SALE', 'تخفيضات'],
  'mattresses/mattresses/spring': ['TOP', 'الأبرز', '#1F7A46'],
  'kitchen/cooking/cookware': ['NEW', 'جديد', '#333333'],
};

/** Departments with few shelves show them larger. */
const columns: Partial<Record<string, number>> = { outdoor: 1, kitchen: 2 };

/** One unfolding grid for each aisle of a department, or one for the aisle itself. */
function groupsIn(kit: PageBuilder, path: CategoryPath): PageRow[] {
  const inside = (outer: string, depth: number) =>
    (Object.keys(categories) as CategoryPath[]).filter(
      (shelf) => shelf.startsWith(`${outer}/`) && shelf.split('/').length === depth,
    );
  const aisles = path.includes('/') ? [path] : inside(path, 2);
  return aisles.map((aisle, nth) => ({
    type: 'ImageGrid',
    rowName: aisle,
    title: kit.localize(categories[aisle].en, categories[aisle].ar),
    gridSizeMobile: columns[path] ?? 3,
    // A long department begins with its first two aisles open.
    ctgryExpanded: nth < 2,
    widgets: [aisle, ...inside(aisle, 3)].map((shelf) => {
      const isAll = shelf === aisle;
      const { kind, finish } = isAll ? lastOn(shelf) : firstOn(shelf);
      const name = categories[shelf];
      const [en, ar, ground] = (!isAll && badges[shelf]) || [];
      return kit.widget(shelf, kit.productImage(kind, finish), {
        title: isAll ? kit.localize('View all', 'عرض الكل') : kit.localize(name.en, name.ar),
        badgeText: en && kit.localize(en, ar ?? en),
        badgeBg: ground,
        ...linkToList(shelf),
      });
    }),
  }));
}

const favourites = (kit: PageBuilder, path: CategoryPath): PageRow => ({
  type: 'ImageScroller',
  rowName: `${path}-favourites`,
  title: kit.localize('Loved by shoppers', 'يحبها المتسوقون'),
  widgets: products
    .filter(
      ({ design, isListed, members }) => isListed && !members && design.category.startsWith(path),
    )
    .filter((_, nth) => nth % 2 === 1)
    .slice(0, 8)
    .map(({ kind, finish, name }) =>
      kit.widget(`${kind}-${finish}`, kit.productImage(kind, finish), {
        title: kit.localize(name.en, name.ar),
        ...kit.linkToProduct(kind, finish),
      }),
    ),
});

const isOn =
  (shelf: CategoryPath) =>
  ({ design, members }: CatalogueProduct) =>
    !members && `${design.category}/`.startsWith(`${shelf}/`);

const firstOn = (shelf: CategoryPath) => products.find(isOn(shelf))!;
const lastOn = (shelf: CategoryPath) => products.findLast(isOn(shelf))!;
