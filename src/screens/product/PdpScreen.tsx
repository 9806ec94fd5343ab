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
  /**
   * The gift card with the selected amount. Only has the data of its tile until it’s fully loaded.
   */
  productDetail: ProductDetail;
  /** The product’s URL key on the website. */
  urlKey?: string;
  isFullyLoaded: boolean;
  progress: ReturnType<typeof useProduct>['progress'];
  /** Switches to another amount. */
  getProductDetail: (id?: string) => void;
}

interface PdpScreenProps {
  /** The page for gift cards, which aren’t added to the cart. */
  GiftCardPage?: ComponentType<GiftCardPageProps>;
}

export function PdpScreen({ GiftCardPage }: PdpScreenProps) {
  const route = useParams<'PDP'>();
  // Resets the state when a link opens another product on this screen.
  return (
    <ProductScreen
      key={route.productId ?? route.urlKey}
      route={route}
      GiftCardPage={GiftCardPage}
    />
  );
}

const defaultGiftCardConfig = { enableGiftCard: false };

function ProductScreen({ route, GiftCardPage }: { route: PdpRouteParams } & PdpScreenProps) {
  const reportResponse = useTrackProductView(route);
  const { displayedProduct, progress, load } = useProduct(route, reportResponse);
  const { enableGiftCard } = useConfig(
    SCREEN_NAME_GIFT_CARD,
    COMPONENT_NAME_GIFT_CARD_PAGE_DATA,
    defaultGiftCardConfig,
  );
  if (displayedProduct && GiftCardPage && enableGiftCard && isGiftCard(displayedProduct)) {
    const { product, otherProductFields, isFullyLoaded } = displayedProduct;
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
  if (displayedProduct)
    return <Product displayedProduct={displayedProduct} progress={progress} load={load} />;
  return (
    <PlaceholderScreen>
      {progress.status === 'loading' && <PageShimmer />}
      {progress.status === 'failed' && <LoadFailure onRetry={() => load()} style={styles.fill} />}
      {progress.status === 'loaded' && <EmptyPdp sku={getSku(route)} />}
    </PlaceholderScreen>
  );
}

const getSku = ({ productId, urlKey = '' }: PdpRouteParams) =>
  productId ?? urlKey.split('-').at(-1) ?? '';

function PlaceholderScreen({ children }: { children: ReactNode }) {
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
  const { isPurchasable, ...productData } = displayedProduct;
  const settings = useAppSelector(({ screens }) => screens.screenSettings[SCREEN_NAME_PDP]);
  const items = getPageItems(productData, settings?.componentsOrder);
  const selection = useProductSelection(productData);
  const cart = useAddToCart({ ...productData, ...selection });
  const [scrollA] = useState(() => new Animated.Value(0));
  const list = useRef<ListHandle>(null);
  const [focusTarget] = useState(() => createObservable<string | undefined>(undefined));
  const { top } = useSafeAreaInsets();

  const currentId = productData.product._id;
  const selectedVariantId = (progress.status === 'loading' && progress.id) || currentId;
  const page: ProductPage = {
    ...productData,
    ...selection,
    ...cart,
    selectedVariantId,
    changeVariant: ({ _id }) => void load(_id ?? undefined),
    scrollA,
    scrollToSection: (key) => {
      if (!items.includes(key)) return;
      list.current?.scrollTo(items.indexOf(key), true, TITLE_BAR_HEIGHT + top);
      focusTarget.set(key);
    },
    focusTarget,
  };
  const hasFailed = progress.status === 'failed';
  const placeholder = hasFailed ? (
    <LoadFailure onRetry={() => load(currentId ?? undefined)} />
  ) : (
    <SectionsShimmer />
  );
  return (
    <ProductPageContext value={page}>
      <Screen isUnderStatusBar footer={isPurchasable && <Bar />}>
        <PDPComponents
          ref={list}
          items={items}
          footer={productData.isFullyLoaded ? null : placeholder}
        />
        {productData.isFullyLoaded && <ChooseLocationBottomStrip style={styles.location} />}
      </Screen>
      <LoaderModal visible={selectedVariantId !== currentId} showLoader />
    </ProductPageContext>
  );
}

const defaultConfig = { tilesAddToCartController: true };

/**
 * The bar for adding to the cart. Products sold by area have a calculator with its own button
 * instead.
 */
function Bar() {
  const { tilesAddToCartController } = useConfig(
    SCREEN_NAME_PDP,
    GENERAL_PDP_COMPONENT,
    defaultConfig,
  );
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
