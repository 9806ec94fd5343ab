import { skipToken, useQuery } from '@tanstack/react-query';

import { useQueryKeys } from '#/core/queryKeys';
import type { Address } from '#/core/records/address';
import type { ProductDetail } from '#/core/records/catalogue';
import type { ExpressDeliveryAreas } from '#/core/records/location';
import { useDeliveryAreas } from '#/screens/address/location/useDeliveryAreas';
import { getProductDeliveryTime } from '#/services/catalogue';
import { retryUnlessRejected, unwrap } from '#/services/clients/result';

import { isPointInFeatures } from './zones';

type EstimateRequest = Parameters<typeof getProductDeliveryTime>[0];

/** The delivery estimate for a location, or undefined while it’s unknown. */
export function useDeliveryEstimate(product: ProductDetail, location: Address) {
  const areas = useDeliveryAreas();
  const request = createRequest(product, location, areas);
  const { data: estimate } = useQuery({
    queryKey: useQueryKeys().deliveryEstimate(request),
    queryFn: request ? () => unwrap(getProductDeliveryTime(request)) : skipToken,
    retry: retryUnlessRejected,
  });
  return estimate;
}

/** The parameters of the request, or undefined if there can’t be an estimate. */
function createRequest(
  { _id: sku, inventoryStock, coreFields }: ProductDetail,
  { longitude, latitude }: Address,
  areas?: ExpressDeliveryAreas,
): EstimateRequest | undefined {
  const { supplierInfo, cbm, fixing_time, hub, itemMode } = coreFields ?? {};
  const sellerId = supplierInfo?.code;
  if (!inventoryStock?.inStock || !areas?.features || !longitude || !latitude) return undefined;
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
