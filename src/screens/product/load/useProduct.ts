import { useNavigation } from '@react-navigation/native';
import { queryOptions, usePrefetchQuery, useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';

import { getProductUrlKey } from '#/core/links';
import { useQueryKeys } from '#/core/queryKeys';
import type { ProductDetail } from '#/core/records/catalogue';
import { store } from '#/core/store';
import { getProductDetailForMobile } from '#/services/catalogue';

import type { PdpRouteParams } from '../records';
import { getRequestedFields } from './fields';
import { createProductPreview, type DisplayedProduct, toFields } from './preview';

type Progress = { status: 'loading'; id?: string } | { status: 'loaded' | 'failed' };

/**
 * The page’s product: a preview from the tapped tile, then the full data. `load` switches to
 * another product. The current one stays visible until that has loaded, or if it fails to.
 */
export function useProduct(
  route: PdpRouteParams,
  onResponse: (product: ProductDetail | null) => void,
) {
  const [request, setRequest] = useState<ProductRequest>(() => getProductRequest(route));
  const options = queryOptions({
    queryKey: useQueryKeys().productPage({ id: request.id, urlKey: request.urlKey }),
    // A failed refetch doesn’t matter: the page is complete.
    queryFn: ({ client, queryKey }) =>
      loadProduct(request, client.getQueryData(queryKey) !== undefined),
    // A variant that failed to load shouldn’t replace the product when the customer returns.
    refetchOnWindowFocus: ({ state }) => state.data !== undefined,
  });
  // The request is sent while the preview is still rendering.
  usePrefetchQuery(options);
  const { data, error, isLoadingError, refetch } = useQuery(options);

  const [latest, setLatest] = useState<ProductDetail | null>();
  const [displayedProduct, setDisplayedProduct] = useState(() => createProductPreview(route));
  if (data !== undefined && data !== latest) {
    setLatest(data);
    setDisplayedProduct(data?._id ? createFullProduct(data, displayedProduct) : null);
  }

  // The service may reject a product that doesn’t exist.
  const isRejected = isLoadingError && !!error.message && !displayedProduct?.isFullyLoaded;
  const hasLoaded = data !== undefined || isRejected;
  const isSettled = hasLoaded || isLoadingError;
  const navigation = useNavigation();
  const reportLoad = useEffectEvent(() => {
    const { variantId } = request;
    // Keeps the URL in sync, so that a reload shows the same variant.
    if (hasLoaded && variantId) navigation.setParams({ variantId, productDetail: undefined });
    onResponse(data ?? null);
  });
  useEffect(() => {
    if (isSettled) reportLoad();
  }, [isSettled, request]);

  const progress: Progress = isSettled
    ? { status: hasLoaded ? 'loaded' : 'failed' }
    : { status: 'loading', id: request.id };

  function load(variantId?: string) {
    const next = variantId ? { id: variantId, variantId } : getProductRequest(route);
    if (next.id === request.id) void refetch();
    else setRequest(next);
  }

  return { displayedProduct: isRejected ? null : displayedProduct, progress, load };
}

interface ProductRequest {
  id?: string;
  urlKey?: string;
  /** The variant that the customer selected on the page. */
  variantId?: string;
}

async function loadProduct({ id, urlKey }: ProductRequest, isSilent: boolean) {
  const { success, data, error } = await fetchProduct({ id, urlKey }, isSilent);
  if (!success) throw new Error(error.message);
  return data ?? null;
}

/** Price tags link to "/vlhub?sku=20110". */
const getProductRequest = ({
  urlKey = '',
  productId,
  variantId,
}: PdpRouteParams): ProductRequest =>
  variantId
    ? { id: variantId }
    : {
        id: /\/vlhub\?sku=([^&#]+)/.exec(urlKey)?.[1] ?? productId,
        urlKey: getProductUrlKey(urlKey),
      };

export function fetchProduct(product: { id?: string; urlKey?: string }, isSilent = false) {
  const { country, language } = store.getState().auth;
  return getProductDetailForMobile(
    {
      ...product,
      language,
      country,
      getFamilyVariants: true,
      fields: getRequestedFields(country),
    },
    isSilent,
  );
}

function createFullProduct(
  product: ProductDetail,
  previous: DisplayedProduct | null,
): DisplayedProduct {
  const previousIds: (string | null)[] = (previous?.product.relatedProducts ?? []).map(
    ({ _id }) => _id,
  );
  const getPreviousIndex = ({ _id }: { _id: string | null }) =>
    previousIds.indexOf(_id) + 1 || Infinity;
  const fields = product.otherFields ?? [];
  return {
    product: {
      ...product,
      // Keeps the order of the variants stable.
      relatedProducts: [...(product.relatedProducts ?? [])].sort(
        (one, other) => getPreviousIndex(one) - getPreviousIndex(other) || 0,
      ),
    },
    otherProductFields: toFields(fields.map(({ field_id, value }) => [field_id, value])),
    isFullyLoaded: true,
    isPurchasable: true,
    defaultPdpImg: previous?.product._id === product._id ? previous.defaultPdpImg : undefined,
  };
}
