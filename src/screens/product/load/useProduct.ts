import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { useAppResumeCount } from '#/core/device';
import { getProductUrlKey } from '#/core/links';
import type { ProductDetail } from '#/core/records/catalogue';
import { store } from '#/core/store';
import { getProductDetailForMobile } from '#/services/catalogue';
import { createRequestCounter } from '#/services/clients/requestCounter';

import type { PdpRouteParams } from '../records';
import { getRequestedFields } from './fields';
import { createProductPreview, type DisplayedProduct, toFields } from './preview';

type Progress = { status: 'loading'; id?: string } | { status: 'loaded' | 'failed' };

/**
 * The page's product: a preview from the tapped tile, then the full data. `load` switches to
 * another product. The current one stays visible until that has loaded, or if it fails to.
 */
export function useProduct(
  route: PdpRouteParams,
  onLoaded: (product: ProductDetail | null) => void,
) {
  const [displayedProduct, setDisplayedProduct] = useState(() => createProductPreview(route));
  const [progress, setProgress] = useState<Progress>({
    status: 'loading',
    id: getProductQuery(route).id,
  });
  const [startRequest] = useState(createRequestCounter);
  const navigation = useNavigation();

  const [initialRequest] = useState(() => prefetchProduct(route));

  function receive(request: ReturnType<typeof fetchProduct>, variantId?: string) {
    const isLatest = startRequest();
    void request.then(({ success, data }) => {
      // Another variant was selected meanwhile.
      if (!isLatest()) return;
      setProgress({ status: success ? 'loaded' : 'failed' });
      if (success) setDisplayedProduct(replaceWith(data));
      // Keeps the URL in sync, so that a reload shows the same variant.
      if (success && variantId) navigation.setParams({ variantId, productDetail: undefined });
      onLoaded(data);
    });
  }

  const receiveInitial = useEffectEvent(() => {
    prefetchedProducts.delete(route);
    receive(initialRequest);
  });
  useEffect(() => receiveInitial(), []);

  // Price and stock may have changed while the app was in the background.
  const resumeCount = useAppResumeCount();
  const refetch = useEffectEvent(() => {
    const id = displayedProduct?.product._id;
    if (!id || progress.status === 'loading') return;
    const isLatest = startRequest();
    void fetchProduct({ id }).then(({ success, data }) => {
      if (success && isLatest()) setDisplayedProduct(replaceWith(data));
    });
  });
  useEffect(() => {
    if (resumeCount > 0) refetch();
  }, [resumeCount]);

  function load(id?: string) {
    const product = id ? { id } : getProductQuery(route);
    setProgress({ status: 'loading', id: product.id });
    receive(fetchProduct(product), id);
  }

  return { displayedProduct, progress, load };
}

/**
 * Sends the first request while the preview is still rendering. The page may mount several times
 * during startup, so the mounts share one request.
 */
function prefetchProduct(route: PdpRouteParams) {
  const request = prefetchedProducts.get(route) ?? fetchProduct(getProductQuery(route));
  prefetchedProducts.set(route, request);
  return request;
}
const prefetchedProducts = new WeakMap<PdpRouteParams, ReturnType<typeof fetchProduct>>();

/** Price tags link to "/vlhub?sku=20110". */
const getProductQuery = ({ urlKey = '', productId, variantId }: PdpRouteParams) =>
  variantId
    ? { id: variantId }
    : {
        id: /\/vlhub\?sku=([^&#]+)/.exec(urlKey)?.[1] ?? productId,
        urlKey: getProductUrlKey(urlKey),
      };

export function fetchProduct(product: { id?: string; urlKey?: string }) {
  const { country, language } = store.getState().auth;
  return getProductDetailForMobile({
    ...product,
    language,
    country,
    getFamilyVariants: true,
    fields: getRequestedFields(country),
  });
}

const replaceWith = (product: ProductDetail | null) => (previous: DisplayedProduct | null) =>
  product?._id ? createFullProduct(product, previous) : null;

type Variants = ProductDetail['relatedProducts'];

/** Keeps the selected variant in the list, even if the service leaves it out. */
function withSelected(variants: Variants, previous: Variants | undefined, { _id }: ProductDetail) {
  const isSelected = (variant: NonNullable<Variants>[number]) => variant._id === _id;
  const selected = previous?.find(isSelected);
  if (!selected || !variants?.length || variants.some(isSelected)) return variants;
  return [...variants, selected];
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
  const { relatedProducts, relatedProducts2 } = previous?.product ?? {};
  return {
    product: {
      ...product,
      // Keeps the order of the variants stable.
      relatedProducts: [
        ...(withSelected(product.relatedProducts, relatedProducts, product) ?? []),
      ].sort((one, other) => getPreviousIndex(one) - getPreviousIndex(other) || 0),
      relatedProducts2: withSelected(product.relatedProducts2, relatedProducts2, product),
    },
    otherProductFields: toFields(fields.map(({ field_id, value }) => [field_id, value])),
    isFullyLoaded: true,
    isPurchasable: true,
    defaultPdpImg: previous?.product._id === product._id ? previous.defaultPdpImg : undefined,
  };
}
