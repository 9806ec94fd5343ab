import { getPrice, roundHalfUp } from '#/core/format';
import { findFirstImage } from '#/core/links';
import type { GroupedProduct, ProductDetail } from '#/core/records/catalogue';

import type { ProductWithFields } from '../../records';
import { parseNumber } from '../parseNumber';

/** Tiles are sold by the box, but priced per square metre. */
export interface Tile extends Pick<
  GroupedProduct | ProductDetail,
  '_id' | 'name' | 'selectedPrice' | 'defaultPrice'
> {
  image?: string | null;
  unit: string;
  /** The area that a box covers, or 0 if it’s unknown. */
  packSize: number;
}

/** The tiles of a group, or the product itself. */
export function getTiles({ product, otherProductFields }: ProductWithFields): Tile[] {
  const { uom, pack_size_meter_square } = otherProductFields;
  if (!product.groupedProducts?.length) {
    return [{ ...product, unit: uom ?? '', packSize: Number(pack_size_meter_square) || 0 }];
  }
  return product.groupedProducts.map((member) => ({
    ...member,
    image: findFirstImage(member.media_gallery),
    unit: String(member.uom ?? ''),
    packSize: Number(member.pack_size_meter_square) || 0,
  }));
}

/** The values of the two inputs. */
export interface Surface {
  area: string;
  boxes: string;
}

export const createSingleBox = ({ packSize }: Tile): Surface => ({
  area: packSize.toFixed(2),
  boxes: '1',
});

/** Rounds up to whole boxes. */
export function surfaceFromArea(area: string, { packSize }: Tile): Surface {
  const boxes = packSize > 0 ? Math.ceil(roundHalfUp(parseNumber(area) / packSize, 6)) : 0;
  return { area, boxes: String(boxes) };
}

export const surfaceFromBoxes = (boxes: string, { packSize }: Tile): Surface => ({
  boxes,
  area: (parseNumber(boxes) * packSize).toFixed(2),
});

/** The full area that the boxes cover, which customers pay for. Usually more than they entered. */
export const getCoveredArea = ({ packSize }: Pick<Tile, 'packSize'>, { boxes }: Surface) =>
  roundHalfUp(parseNumber(boxes) * packSize, 6);

export const getBoxesPrice = (tile: Tile, surface: Surface) =>
  getPrice(tile, getCoveredArea(tile, surface));

/** The details of a tile for the enquiry. */
export function toEnquiryDetails(tile: Tile, surface: Surface, isInGroup: boolean) {
  const { now, was, currency } = getBoxesPrice(tile, surface);
  const area = getCoveredArea(tile, surface);
  const quote = {
    sku: tile._id,
    name: tile.name,
    uom: tile.unit,
    quantity: surface.boxes,
    area: area.toFixed(2),
    estimatedprice: now,
  };
  if (!isInGroup) return quote;
  const boxes = parseNumber(surface.boxes);
  return {
    ...quote,
    id: tile._id,
    quantity: boxes,
    qty: boxes,
    area,
    nowPrice: now,
    wasPrice: was,
    currency,
  };
}
