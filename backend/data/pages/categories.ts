import type { PageRow, PageTab } from '#/core/records/content';

import { walks } from '../films';
import type { CatalogueProduct } from '../products';
import { products } from '../products';
import { shelves } from '../shelves';
import type { Shelf } from '../shelves';
import { toList } from './kit';
import type { PageKit } from './kit';

/** The tabs of the categories page: each opens its shelves, the last ones lead elsewhere. */
export function categoryTabs(kit: PageKit): PageTab[] {
  const { say } = kit;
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
        `/landing/${kit.toLanding('summer-sale').targetLink}`,
        say('Summer Sale', 'تخفيضات الصيف'),
      ),
      badgeText: say('HOT', 'مميز'),
      badgeBg: '#D12E27',
      badgeColor: '#FFFFFF',
    },
    link('/c/new-in', say('New In', 'وصل حديثاً')),
    link(`/p${kit.productPage('gift-card', 'gold').targetLink}`, say('Gift Card', 'بطاقة هدايا')),
  ];
}

const link = (targetLink: string, title: string): PageTab => ({
  title,
  tabTitle: targetLink,
  targetLink,
  extraData: { independentLink: true },
});

function tab(kit: PageKit, path: Shelf, room: string): PageTab {
  const title = kit.say(shelves[path].en, shelves[path].ar);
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
            mobileVideoUrl: walks.includes(room)
              ? kit.film(`/media/videos/${room}-wide.mp4`)
              : undefined,
            ...toList(path),
          }),
        ],
      },
      ...groupsIn(kit, path),
      favourites(kit, path),
    ],
  };
}

/** What editors point out, by shelf. */
const badges: Partial<Record<Shelf, [en: string, ar: string, ground?: string]>> = {
  'furniture/living-room/sofas': ['SALE', 'تخفيضات'],
  'mattresses/mattresses/spring': ['TOP', 'الأبرز', '#1F7A46'],
  'kitchen/cooking/cookware': ['NEW', 'جديد', '#333333'],
};

/** Departments with few shelves show them larger. */
const columns: Partial<Record<string, number>> = { outdoor: 1, kitchen: 2 };

/** One unfolding grid for each aisle of a department, or one for the aisle itself. */
function groupsIn(kit: PageKit, path: Shelf): PageRow[] {
  const inside = (outer: string, depth: number) =>
    (Object.keys(shelves) as Shelf[]).filter(
      (shelf) => shelf.startsWith(`${outer}/`) && shelf.split('/').length === depth,
    );
  const aisles = path.includes('/') ? [path] : inside(path, 2);
  return aisles.map((aisle, nth) => ({
    type: 'ImageGrid',
    rowName: aisle,
    title: kit.say(shelves[aisle].en, shelves[aisle].ar),
    gridSizeMobile: columns[path] ?? 3,
    // A long department begins with its first two aisles open.
    ctgryExpanded: nth < 2,
    widgets: [aisle, ...inside(aisle, 3)].map((shelf) => {
      const isAll = shelf === aisle;
      const { kind, finish } = isAll ? lastOn(shelf) : firstOn(shelf);
      const name = shelves[shelf];
      const [en, ar, ground] = (!isAll && badges[shelf]) || [];
      return kit.widget(shelf, kit.piece(kind, finish), {
        title: isAll ? kit.say('View all', 'عرض الكل') : kit.say(name.en, name.ar),
        badgeText: en && kit.say(en, ar ?? en),
        badgeBg: ground,
        ...toList(shelf),
      });
    }),
  }));
}

const favourites = (kit: PageKit, path: Shelf): PageRow => ({
  type: 'ImageScroller',
  rowName: `${path}-favourites`,
  title: kit.say('Loved by shoppers', 'يحبها المتسوقون'),
  widgets: products
    .filter(
      ({ design, isListed, members }) => isListed && !members && design.shelf.startsWith(path),
    )
    .filter((_, nth) => nth % 2 === 1)
    .slice(0, 8)
    .map(({ kind, finish, name }) =>
      kit.widget(`${kind}-${finish}`, kit.piece(kind, finish), {
        title: kit.say(name.en, name.ar),
        ...kit.productPage(kind, finish),
      }),
    ),
});

const isOn =
  (shelf: Shelf) =>
  ({ design, members }: CatalogueProduct) =>
    !members && `${design.shelf}/`.startsWith(`${shelf}/`);

const firstOn = (shelf: Shelf) => products.find(isOn(shelf))!;
const lastOn = (shelf: Shelf) => products.findLast(isOn(shelf))!;
