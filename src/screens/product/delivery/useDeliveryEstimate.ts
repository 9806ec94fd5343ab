import { skipToken, useQuery } from '@tanstack/react-query';
import { useQueryKeys } from '#/core/queryKeys';
import type { Address } from '#/core/records/address';
import type { ProductDetail } from '#/core/records/catalogue';
import type { ExpressDeliveryAreas } from '#/core/records/location';
import { useAppSelector } from '#/core/store';
import { getProductDeliveryTime } from '#/services/catalogue';
import { unwrap } from '#/services/clients/result';

import { isPointInFeatures } from './zones';

type Question = Parameters<typeof getProductDeliveryTime>[0];

const DAY = 24 * 60 * 60 * 1000;

/** When the product can be at the shopper's place; nothing until that is known. */
export function useDeliveryEstimate(product: ProductDetail, place: Address) {
  const areas = useAppSelector(({ general }) => general.validDeliveryAreas);
  const question = questionFor(product, place, areas);
  const { data: estimate } = useQuery({
    queryKey: useQueryKeys().deliveryEstimate(question),
    queryFn: question ? () => unwrap(getProductDeliveryTime(question)) : skipToken,
    // The estimate is only valid for orders placed until `orderWithin`.
    refetchInterval: ({ state }) => {
      const remaining = Date.parse(state.data?.orderWithin ?? '') - Date.now();
      return remaining > 0 && remaining < DAY ? remaining : false;
    },
  });
  return estimate;
}

/** What the service has to know; nothing where there is nothing to ask. */
function questionFor(
  { _id: sku, inventoryStock, coreFields }: ProductDetail,
  { longitude, latitude }: Address,
  areas: ExpressDeliveryAreas,
): Question | undefined {
  const { supplierInfo, cbm, fixing_time, hub, itemMode } = coreFields ?? {};
  const sellerId = supplierInfo?.code;
  if (!inventoryStock?.inStock || !areas.features || !longitude || !latitude) return undefined;
  if (!sku || !sellerId) return undefined;

  const zone = isPointInFeatures({ point: [longitude, latitude], featureCollection: areas });
  return {
    lng: Number(longitude),
    lat: Number(latitude),
    emirate: zone.e,
    sku,
    sellerId,
    rec: zone.id,
    isRemoteArea: zone.r === 1,
    isCityLimit: zone.c === 1,
    ...(Boolean(cbm) && { cbm: Number(cbm) }),
    ...(Boolean(fixing_time) && { fixingTime: Math.trunc(Number(fixing_time)) }),
    ...(Boolean(hub) && { hub }),
    ...(itemMode !== undefined && { itemMode }),
  };
}
