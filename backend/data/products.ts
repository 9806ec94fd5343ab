/*
 * Turns designs, their finishes in range.json and the sets into one flat list of products with
 * prices, stock and images. All of it happens once, when the module loads, and the order matters:
 * skuOf needs the designs and finishes, single products are created next and indexed by SKU, and
 * only then can sets look up their members. SKUs are calculated from positions instead of being
 * stored, so other modules refer to products by kind and finish and get the number from skuOf.
 */
import type { Country, Product, Text } from '../shop/types';
import { bedroom } from './designs/bedroom';
import { decor } from './designs/decor';
import { toText } from './designs/design';
import type { Design, Size } from './designs/design';
import { dining } from './designs/dining';
import { living } from './designs/living';
import { office } from './designs/office';
import { giftCard, outdoorAndBath } from './designs/outdoorAndBath';
import { finishes } from './finishes';
import { highlights } from './highlights';
import type { Highlight } from './highlights';
import { inEachCountry, pricesFrom, sumBy, roundPrice } from './prices';
import { sets } from './sets';
import type { ProductSet } from './sets';
import { categoryNames } from './categories';
import range from './range.json';
import { text } from './text';

export interface CatalogueProduct extends Product {
  /** Shared by all colours and sizes. */
  design: Design;
  size?: Size;
  /** Length, width and height. Missing for sets and made-to-measure products. */
  cm?: Design['cm'];
  /** False for further sizes, which are available only on the product page. */
  isListed: boolean;
  /**
   * Empty when there is nothing to highlight, for further sizes and for sets, so it can be read
   * without a check.
   */
  highlight: Highlight;
  /** Items of a set. */
  members?: { sku: string; quantity: number; seats?: number }[];
  /** Optional items that aren’t part of the set or its price. */
  extras?: { sku: string; seats?: number }[];
}

const designs = [
  ...living,
  ...bedroom,
  ...dining,
  ...office,
  ...decor,
  ...outdoorAndBath,
  giftCard,
];
/**
 * A kind has to be unique: if two designs shared one, the later would replace the earlier in this
 * map.
 */
const designOf = new Map(designs.map((design) => [design.kind, design]));
/**
 * The order of the finishes is part of each SKU. Add new ones at the end, because inserting or
 * sorting changes the SKUs and URLs of existing products.
 */
const pieces: Record<string, string[]> = range;

/** `size` is the index in the sizes of the design. */
export function skuOf(kind: string, finish: string, size = 0): string {
  const design = designOf.get(kind);
  const index = (pieces[kind] ?? []).indexOf(finish);
  if (!design || index < 0) throw new Error(`Unknown product: ${kind}, ${finish}`);
  // For a design with number 120, its second finish and the first size, this gives 120, 2 and 0:
  // 12020. createAllSizes builds SKUs by the same pattern, so the two have to change together.
  return `${design.no}${index + 1}${size}`;
}

export const imagesOf = (kind: string, finish: string): string[] =>
  ['front', 'angle', 'side', 'close'].flatMap((view) =>
    pieces[kind]?.includes(finish) ? `/media/products/${kind}-${finish}-${view}.webp` : [],
  );

const single = designs.flatMap((design) => {
  const colours = pieces[design.kind] ?? [];
  // Gift cards are a single product. Their design is chosen when buying one.
  return (design === giftCard ? colours.slice(0, 1) : colours).flatMap(createAllSizes(design));
});
const bySku = new Map(single.map((product) => [product.sku, product]));

export const products: CatalogueProduct[] = [...single, ...sets.map(createSet)];

function createAllSizes(design: Design) {
  // A design without sizes still needs one pass, with an undefined size and index 0, to become a
  // product.
  return (finish: string, index: number): CatalogueProduct[] =>
    (design.sizes ?? [undefined]).map((size, sizeIndex) =>
      createProduct(design, finish, `${design.no}${index + 1}${sizeIndex}`, size),
    );
}

function createProduct(design: Design, finish: string, sku: string, size?: Size): CatalogueProduct {
  const { kind, name, installation, shippingClass, assembly, isFinalSale } = design;
  // Compares with the first size. Without sizes, both sides are undefined, so the product is
  // listed.
  const isListed = size === design.sizes?.[0];
  const highlight = highlights[`${kind}-${finish}`] ?? {};
  const colour = finishes[finish]?.name ?? text(finish, finish);
  // Only sizes are rounded. A base price of 1000 times 1.25 is 1250, which rounds to 1260; 15% off
  // that is exactly 1071.
  const aed = size ? roundPrice(design.priceInAed * size.times) : design.priceInAed;
  // A flash discount replaces the design’s own discount; they aren’t added up. It applies to the
  // prices of every size, although only the listed size keeps the highlight.
  const discountPercent = highlight.flash?.percentOff ?? design.discountPercent ?? 0;
  const regular = pricesFrom(aed);
  const special = discountPercent ? pricesFrom((aed * (100 - discountPercent)) / 100) : regular;

  return {
    sku,
    urlKey: urlKeyOf(`${name[0]} ${finish}`, sku),
    kind,
    finish,
    name:
      design === giftCard
        ? toText(name)
        : text(`${name[0]}, ${colour.en}`, `${name[1]}، ${colour.ar}`),
    description: toText(design.about),
    categories: categoryNames(design.category),
    brand: design.brand,
    material: toText(design.material),
    warranty: formatWarranty(design.warranty),
    origin: text('United Arab Emirates', 'الإمارات العربية المتحدة'),
    colour,
    sellerId: design.seller ?? 'ZIVOVUDARIDEVAVID',
    prices: inEachCountry((country) => ({
      regular: regular[country],
      special: special[country],
    })),
    stock: inEachCountry((country) => {
      // Sold out takes precedence over any other stock. A stock set in the highlight counts only
      // for the listed size; further sizes get the default.
      if (size?.isSoldOut) return 0;
      return (isListed ? highlight.stock : undefined) ?? defaultStock(sku, country);
    }),
    images: imagesOf(kind, finish),
    installation,
    cutToSize: size?.isCut ? (kind === 'mattress' ? 'mattress' : 'grasscarpet') : undefined,
    shippingClass,
    assembly,
    isFinalSale,
    labels: createLabels(design),
    design,
    size,
    cm: size?.isCut ? undefined : (size?.cm ?? design.cm),
    isListed,
    highlight: isListed ? highlight : {},
  };
}

/**
 * Starts as a copy of the first member, so whatever isn’t replaced below, such as brand, seller,
 * stock and labels, comes from that product. Prices are summed over all members by quantity in
 * each country; extras don’t count.
 */
function createSet({
  no,
  name,
  about,
  category,
  room,
  members,
  extras,
}: ProductSet): CatalogueProduct {
  const parts = members.map(({ piece, ...part }) => ({ ...part, sku: skuOf(...piece) }));
  const items = parts.map(({ sku, quantity }) => ({ product: bySku.get(sku)!, quantity }));
  const [first] = items;
  if (!first) throw new Error(`The set "${name[0]}" has no items`);
  // Finish numbers start at 1, so 70100 can’t also be the SKU of a design numbered 701.
  const sku = `${no}00`;

  return {
    ...first.product,
    sku,
    urlKey: urlKeyOf(name[0], sku),
    name: toText(name),
    description: toText(about),
    categories: categoryNames(category),
    prices: inEachCountry((country) => ({
      regular: sumBy(items, ({ product, quantity }) => product.prices[country].regular * quantity),
      special: sumBy(items, ({ product, quantity }) => product.prices[country].special * quantity),
    })),
    images: [
      `/media/rooms/${room}-square.webp`,
      ...items.flatMap(({ product }) => product.images.slice(0, 1)),
    ],
    installation: undefined,
    design: { ...first.product.design, no, category, sizes: undefined, sizedBy: undefined },
    size: undefined,
    cm: undefined,
    highlight: {},
    members: parts,
    extras: extras?.map(({ piece, seats }) => ({ sku: skuOf(...piece), seats })),
  };
}

/**
 * Gives at most one label; free service comes before the note on returns.
 */
function createLabels({ service, shippingClass, isFinalSale }: Design): Product['labels'] {
  if (service === 'free') {
    const label = text('Free shipping and assembly', 'التوصيل والتركيب مجاناً');
    return [
      {
        text: label,
        textColor: '#1F7A46',
        backgroundColor: '#EFF8F2',
        borderColor: '#C7E5D1',
        icon: 'delivery',
      },
    ];
  }
  if (isFinalSale && shippingClass === 'ST') {
    const label = text('Made to order: non-returnable', 'يُجهّز لطلبك: لا يمكن إرجاعه');
    return [
      {
        text: label,
        textColor: '#9A5A12',
        backgroundColor: '#FFF3E7',
        borderColor: '#FFE9D5',
        page: 'return-policy',
      },
    ];
  }
  return undefined;
}

/**
 * The Alba set becomes alba-sofa-set-3-1-1-70100. The SKU at the end keeps keys apart when names
 * are alike.
 */
function urlKeyOf(name: string, sku: string): string {
  return `${name.toLowerCase().replace(/[^a-z0-9]+/g, '-')}-${sku}`;
}

function formatWarranty(years = 0): Text {
  if (years === 0) return text('', '');
  if (years === 1) return text('1 year', 'سنة واحدة');
  return text(`${years} years`, years === 2 ? 'سنتان' : `${years} سنوات`);
}

/** Varies by product, but is the same after every restart. */
function defaultStock(sku: string, country: Country): number {
  // SKU 12020 times 7 is 84140, which leaves 8 after division by 41: 20 pieces in ae and 14
  // elsewhere. The range is 12 to 52 in ae and 6 to 24 elsewhere, so the default is never sold
  // out. SKUs have to be numeric.
  const variation = (Number(sku) * 7) % 41;
  return country === 'ae' ? 12 + variation : 6 + (variation % 19);
}
