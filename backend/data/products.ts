import type { Country, Product, Text } from '../shop/types';
import range from '../studio/range.json';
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
import { text } from './text';

/** A product with all that its page and the lists tell of it. */
export interface CatalogueProduct extends Product {
  /** What its colours and sizes have in common. */
  design: Design;
  size?: Size;
  /** Length, width and height, unless it is a set or cut to size. */
  cm?: Design['cm'];
  /** Sizes other than the first are found on the page of the first. */
  isListed: boolean;
  highlight: Highlight;
  /** The pieces of a set. */
  members?: { sku: string; quantity: number; seats?: number }[];
  /** What can be taken with a set: no part of it, nor of its price. */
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
const designOf = new Map(designs.map((design) => [design.kind, design]));
const pieces: Record<string, string[]> = range.pieces;

/** The SKU of a piece of the range; its sizes are counted as the design lists them. */
export function skuOf(kind: string, finish: string, size = 0): string {
  const design = designOf.get(kind);
  const place = (pieces[kind] ?? []).indexOf(finish);
  if (!design || place < 0) throw new Error(`The range has no ${finish} ${kind}`);
  return `${design.no}${place + 1}${size}`;
}

/** None for a piece that the range does not have. */
export const picturesOf = (kind: string, finish: string): string[] =>
  ['front', 'angle', 'side', 'close'].flatMap((view) =>
    pieces[kind]?.includes(finish) ? `/media/products/${kind}-${finish}-${view}.webp` : [],
  );

const single = designs.flatMap((design) => {
  const colours = pieces[design.kind] ?? [];
  // How a gift card looks is chosen when it is bought.
  return (design === giftCard ? colours.slice(0, 1) : colours).flatMap(inAllSizes(design));
});
const bySku = new Map(single.map((product) => [product.sku, product]));

export const products: CatalogueProduct[] = [...single, ...sets.map(assemble)];

function inAllSizes(design: Design) {
  return (finish: string, place: number): CatalogueProduct[] =>
    (design.sizes ?? [undefined]).map((size, nth) =>
      make(design, finish, `${design.no}${place + 1}${nth}`, size),
    );
}

function make(design: Design, finish: string, sku: string, size?: Size): CatalogueProduct {
  const { kind, name, installation, shippingClass, assembly, isFinalSale } = design;
  const isListed = size === design.sizes?.[0];
  const highlight = highlights[`${kind}-${finish}`] ?? {};
  const colour = finishes[finish]?.name ?? text(finish, finish);
  const aed = size ? roundPrice(design.priceInAed * size.times) : design.priceInAed;
  const off = highlight.flash?.percentOff ?? design.discountPercent ?? 0;
  const regular = pricesFrom(aed);
  const special = off ? pricesFrom((aed * (100 - off)) / 100) : regular;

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
    warranty: yearsOf(design.warranty),
    origin: text('United Arab Emirates', 'الإمارات العربية المتحدة'),
    colour,
    sellerId: design.seller ?? 'ZIVOVUDARIDEVAVID',
    prices: inEachCountry((country) => ({
      regular: regular[country],
      special: special[country],
    })),
    stock: inEachCountry((country) => {
      if (size?.isSoldOut) return 0;
      return (isListed ? highlight.stock : undefined) ?? plenty(sku, country);
    }),
    images: picturesOf(kind, finish),
    installation,
    cutToSize: size?.isCut ? (kind === 'mattress' ? 'mattress' : 'grasscarpet') : undefined,
    shippingClass,
    assembly,
    isFinalSale,
    labels: notesOn(design),
    design,
    size,
    cm: size?.isCut ? undefined : (size?.cm ?? design.cm),
    isListed,
    highlight: isListed ? highlight : {},
  };
}

function assemble({
  no,
  name,
  about,
  category,
  room,
  members,
  extras,
}: ProductSet): CatalogueProduct {
  const parts = members.map(({ piece, ...part }) => ({ ...part, sku: skuOf(...piece) }));
  const goods = parts.map(({ sku, quantity }) => ({ product: bySku.get(sku)!, quantity }));
  const [first] = goods;
  if (!first) throw new Error(`${name[0]} holds nothing`);
  const sku = `${no}00`;

  return {
    ...first.product,
    sku,
    urlKey: urlKeyOf(name[0], sku),
    name: toText(name),
    description: toText(about),
    categories: categoryNames(category),
    prices: inEachCountry((country) => ({
      regular: sumBy(goods, ({ product, quantity }) => product.prices[country].regular * quantity),
      special: sumBy(goods, ({ product, quantity }) => product.prices[country].special * quantity),
    })),
    images: [
      `/media/rooms/${room}-square.webp`,
      ...goods.flatMap(({ product }) => product.images.slice(0, 1)),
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

function notesOn({ service, shippingClass, isFinalSale }: Design): Product['labels'] {
  if (service === 'free') {
    const free = text('Free shipping and assembly', 'التوصيل والتركيب مجاناً');
    return [
      {
        text: free,
        textColor: '#1F7A46',
        backgroundColor: '#EFF8F2',
        borderColor: '#C7E5D1',
        icon: 'delivery',
      },
    ];
  }
  if (isFinalSale && shippingClass === 'ST') {
    const cut = text('Made to order: non-returnable', 'يُجهّز لطلبك: لا يمكن إرجاعه');
    return [
      {
        text: cut,
        textColor: '#9A5A12',
        backgroundColor: '#FFF3E7',
        borderColor: '#FFE9D5',
        page: 'return-policy',
      },
    ];
  }
  return undefined;
}

function urlKeyOf(name: string, sku: string): string {
  return `${name.toLowerCase().replace(/[^a-z0-9]+/g, '-')}-${sku}`;
}

function yearsOf(years = 0): Text {
  if (years === 0) return text('', '');
  if (years === 1) return text('1 year', 'سنة واحدة');
  return text(`${years} years`, years === 2 ? 'سنتان' : `${years} سنوات`);
}

/** Different for each product and the same at every start. */
function plenty(sku: string, country: Country): number {
  const spread = (Number(sku) * 7) % 41;
  return country === 'ae' ? 12 + spread : 6 + (spread % 19);
}
