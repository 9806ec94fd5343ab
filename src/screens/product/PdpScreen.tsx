import { type ComponentType, type ReactNode, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { LoaderModal, LoadFailure, Screen } from '#/components';
import {
  COMPONENT_NAME_GIFT_CARD_PAGE_DATA,
  GENERAL_PDP_COMPONENT,
} from '#/core/constants/componentKeys';
import { SCREEN_NAME_GIFT_CARD, SCREEN_NAME_PDP } from '#/core/constants/screens';
import type { ProductDetail } from '#/core/records/catalogue';
import { useParams } from '#/core/routes';
import { useConfig } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import type { ListHandle } from '#/platform/list';
import { createObservable } from '#/platform/observable';
import { ChooseLocationBottomStrip } from '#/screens/address/location/ChooseLocationBottomStrip';

import { CheckOutBar } from './buy/CheckOutBar';
import { GroupProductsCheckOutBar } from './buy/GroupProductsCheckOutBar';
import { EmptyPdp } from './EmptyPdp';
import { RoundBackButton, TITLE_BAR_HEIGHT } from './header/PageHeader';
import { hasCalculator, isGiftCard } from './productTypes';
import type { DisplayedProduct } from './load/preview';
import { useProduct } from './load/useProduct';
import { isGrassCarpet } from './madeToMeasure/carpet/carpetSize';
import { CustomizedProductPdpBottomBar } from './madeToMeasure/carpet/CustomizedProductPdpBottomBar';
import { type ProductPage, ProductPageContext, useProductPage } from './page';
import { PDPComponents } from './PDPComponents';
import { PageShimmer, SectionsShimmer } from './placeholders';
import type { PdpRouteParams } from './records';
import { getPageItems } from './sections';
import { useAddToCart } from './useAddToCart';
import { useProductSelection } from './useProductSelection';
import { useTrackProductView } from './visit/useTrackProductView';

export interface GiftCardPageProps {
  /** The amount that is shown; no more than its tile knew until all of it has come. */
  productDetail: ProductDetail;
  /** Its part of the address on the web site. */
  urlKey?: string;
  isFullyLoaded: boolean;
  progress: ReturnType<typeof useProduct>['progress'];
  /** Shows another amount in place of this one. */
  getProductDetail: (id?: string) => void;
}

interface PdpScreenProps {
  /** Sells gift cards, which do not go into the cart. */
  GiftCardPage?: ComponentType<GiftCardPageProps>;
}

/** One product, with all there is to know and to choose before buying it. */
export function PdpScreen({ GiftCardPage }: PdpScreenProps) {
  const route = useParams<'PDP'>();
  // An open screen may be given another product.
  return (
    <ProductScreen
      key={route.productId ?? route.urlKey}
      route={route}
      GiftCardPage={GiftCardPage}
    />
  );
}

const giftCardSwitches = { enableGiftCard: false };

function ProductScreen({ route, GiftCardPage }: { route: PdpRouteParams } & PdpScreenProps) {
  const reportAnswer = useTrackProductView(route);
  const { shown, progress, load } = useProduct(route, reportAnswer);
  const { enableGiftCard } = useConfig(
    SCREEN_NAME_GIFT_CARD,
    COMPONENT_NAME_GIFT_CARD_PAGE_DATA,
    giftCardSwitches,
  );
  if (shown && GiftCardPage && enableGiftCard && isGiftCard(shown)) {
    const { product, otherProductFields, isFullyLoaded } = shown;
    return (
      <GiftCardPage
        productDetail={product}
        urlKey={otherProductFields.url_key}
        isFullyLoaded={isFullyLoaded}
        progress={progress}
        getProductDetail={load}
      />
    );
  }
  if (shown) return <Product displayedProduct={shown} progress={progress} load={load} />;
  return (
    <Plain>
      {progress.status === 'loading' && <PageShimmer />}
      {progress.status === 'failed' && <LoadFailure onRetry={() => load()} style={styles.fill} />}
      {progress.status === 'loaded' && <EmptyPdp sku={skuIn(route)} />}
    </Plain>
  );
}

const skuIn = ({ productId, urlKey = '' }: PdpRouteParams) =>
  productId ?? urlKey.split('-').at(-1) ?? '';

function Plain({ children }: { children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  return (
    <Screen isUnderStatusBar>
      <View style={[styles.back, { top: top + 10 }]}>
        <RoundBackButton />
      </View>
      {children}
    </Screen>
  );
}

type ProductProps = { displayedProduct: DisplayedProduct } & Pick<
  ReturnType<typeof useProduct>,
  'progress' | 'load'
>;

function Product({ displayedProduct, progress, load }: ProductProps) {
  const { isPurchasable, ...known } = displayedProduct;
  const order = useAppSelector(({ screens }) => screens.screenSettings[SCREEN_NAME_PDP]);
  const items = getPageItems(known, order?.componentsOrder);
  const choices = useProductSelection(known);
  const cart = useAddToCart({ ...known, ...choices });
  const [scrollA] = useState(() => new Animated.Value(0));
  const list = useRef<ListHandle>(null);
  const [goal] = useState(() => createObservable<string | undefined>(undefined));
  const { top } = useSafeAreaInsets();

  const present = known.product._id;
  const awaited = (progress.status === 'loading' && progress.id) || present;
  const page: ProductPage = {
    ...known,
    ...choices,
    ...cart,
    selectedVariantId: awaited,
    changeVariant: ({ _id }) => void load(_id ?? undefined),
    scrollA,
    scrollToSection: (key) => {
      if (!items.includes(key)) return;
      list.current?.scrollTo(items.indexOf(key), true, TITLE_BAR_HEIGHT + top);
      goal.set(key);
    },
    focusTarget: goal,
  };
  const hasFailed = progress.status === 'failed';
  const rest = hasFailed ? (
    <LoadFailure onRetry={() => load(present ?? undefined)} />
  ) : (
    <SectionsShimmer />
  );
  return (
    <ProductPageContext value={page}>
      <Screen isUnderStatusBar footer={isPurchasable && <Bar />}>
        <PDPComponents ref={list} items={items} footer={known.isFullyLoaded ? null : rest} />
        {known.isFullyLoaded && <ChooseLocationBottomStrip style={styles.location} />}
      </Screen>
      <LoaderModal visible={awaited !== present} showLoader />
    </ProductPageContext>
  );
}

const switches = { tilesAddToCartController: true };

/** The way into the cart. What is sold by area has a calculator that leads on. */
function Bar() {
  const { tilesAddToCartController } = useConfig(SCREEN_NAME_PDP, GENERAL_PDP_COMPONENT, switches);
  const page = useProductPage();
  const { product, otherProductFields } = page;
  if (isGrassCarpet(page)) return <CustomizedProductPdpBottomBar />;
  if (tilesAddToCartController && hasCalculator(otherProductFields)) return null;
  return product.groupedProducts?.length ? <GroupProductsCheckOutBar /> : <CheckOutBar />;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  back: { position: 'absolute', start: 10, zIndex: 1 },
  location: { marginHorizontal: 10 },
});
