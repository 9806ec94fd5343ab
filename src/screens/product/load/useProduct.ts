import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { useAppResumeCount } from '#/core/device';
import { getProductUrlKey } from '#/core/links';
import type { ProductDetail } from '#/core/records/catalogue';
import { store } from '#/core/store';
import { getProductDetailForMobile } from '#/services/catalogue';
import { createRequestCounter } from '#/services/clients/requestCounter';

import type { PdpRouteParams } from '../records';
import { requestedFields } from './fields';
import { createProductPreview, type DisplayedProduct, toFields } from './preview';

type Progress = { status: 'loading'; id?: string } | { status: 'loaded' | 'failed' };

/**
 * The product of the page: at once as the tapped tile knows it, then whole. `load` brings another
 * in its place; the present one stays until that has come, and also if it can't be had.
 */
export function useProduct(
  route: PdpRouteParams,
  onAnswer: (product: ProductDetail | null) => void,
) {
  const [shown, show] = useState(() => createProductPreview(route));
  const [progress, setProgress] = useState<Progress>({ status: 'loading', id: askedFor(route).id });
  const [ask] = useState(createRequestCounter);
  const navigation = useNavigation();

  const [firstAnswer] = useState(() => askAhead(route));

  function receive(answer: ReturnType<typeof fetchProduct>, variantId?: string) {
    const isLatest = ask();
    void answer.then(({ success, data }) => {
      // The shopper has gone on to another colour.
      if (!isLatest()) return;
      setProgress({ status: success ? 'loaded' : 'failed' });
      if (success) show(shownAfter(data));
      // The page's address, and a reload, show what the shopper sees.
      if (success && variantId) navigation.setParams({ variantId, productDetail: undefined });
      onAnswer(data);
    });
  }

  const receiveFirst = useEffectEvent(() => {
    askedAhead.delete(route);
    receive(firstAnswer);
  });
  useEffect(() => receiveFirst(), []);

  // What it costs, and whether it is there, may have changed since.
  const returns = useAppResumeCount();
  const lookAgain = useEffectEvent(() => {
    const id = shown?.product._id;
    if (!id || progress.status === 'loading') return;
    const isLatest = ask();
    void fetchProduct({ id }).then(({ success, data }) => {
      if (success && isLatest()) show(shownAfter(data));
    });
  });
  useEffect(() => {
    if (returns > 0) lookAgain();
  }, [returns]);

  function load(id?: string) {
    const product = id ? { id } : askedFor(route);
    setProgress({ status: 'loading', id: product.id });
    receive(fetchProduct(product), id);
  }

  return { shown, progress, load };
}

/**
 * The first question goes out while the preview is still being drawn. While the app starts, a page
 * may be drawn several times before it stands: one question does for all of them.
 */
function askAhead(route: PdpRouteParams) {
  const answer = askedAhead.get(route) ?? fetchProduct(askedFor(route));
  askedAhead.set(route, answer);
  return answer;
}
const askedAhead = new WeakMap<PdpRouteParams, ReturnType<typeof fetchProduct>>();

/** Price tags carry links to "/vlhub?sku=20110". */
const askedFor = ({ urlKey = '', productId, variantId }: PdpRouteParams) =>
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
    fields: requestedFields(country),
  });
}

const shownAfter = (product: ProductDetail | null) => (former: DisplayedProduct | null) =>
  product?._id ? wholeProduct(product, former) : null;

type Variants = ProductDetail['relatedProducts'];

/** What the shopper has chosen stays among the others, also where the service leaves it out. */
function withChosen(variants: Variants, former: Variants | undefined, { _id }: ProductDetail) {
  const isChosen = (variant: NonNullable<Variants>[number]) => variant._id === _id;
  const chosen = former?.find(isChosen);
  if (!chosen || !variants?.length || variants.some(isChosen)) return variants;
  return [...variants, chosen];
}

function wholeProduct(product: ProductDetail, former: DisplayedProduct | null): DisplayedProduct {
  const places: (string | null)[] = (former?.product.relatedProducts ?? []).map(({ _id }) => _id);
  const placeOf = ({ _id }: { _id: string | null }) => places.indexOf(_id) + 1 || Infinity;
  const fields = product.otherFields ?? [];
  const { relatedProducts, relatedProducts2 } = former?.product ?? {};
  return {
    product: {
      ...product,
      // Variants stay where the shopper has seen them.
      relatedProducts: [
        ...(withChosen(product.relatedProducts, relatedProducts, product) ?? []),
      ].sort((one, other) => placeOf(one) - placeOf(other) || 0),
      relatedProducts2: withChosen(product.relatedProducts2, relatedProducts2, product),
    },
    otherProductFields: toFields(fields.map(({ field_id, value }) => [field_id, value])),
    isFullyLoaded: true,
    isPurchasable: true,
    defaultPdpImg: former?.product._id === product._id ? former.defaultPdpImg : undefined,
  };
}
