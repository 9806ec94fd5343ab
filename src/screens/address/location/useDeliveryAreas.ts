import { useQuery } from '@tanstack/react-query';

import { env } from '#/core/config/env';
import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { useQueryKeys } from '#/core/queryKeys';
import { useConfig } from '#/core/settings';
import { retryUnlessRejected, unwrap } from '#/services/clients/result';
import { getExpressDeliveryAreas } from '#/services/location';

const defaultConfig = { getValidAreaForExpressDeliveryAreaUrl: env.DELIVERY_AREAS_URL };

/** The areas with express delivery. Large, so they’re only refetched after a long absence. */
export function useDeliveryAreas() {
  const { getValidAreaForExpressDeliveryAreaUrl: url } = useConfig(
    SCREEN_NAME_HOME,
    PAGE,
    defaultConfig,
  );
  return useQuery({
    queryKey: useQueryKeys().deliveryAreas(url),
    queryFn: () => unwrap(getExpressDeliveryAreas(url)),
    retry: retryUnlessRejected,
    staleTime: Infinity,
    refetchOnWindowFocus: 'always',
  }).data;
}
