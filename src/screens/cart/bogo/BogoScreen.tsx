import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  Header,
  Loader,
  LoadingOverlay,
  outline,
  palette,
  Screen,
  useLanguage,
  VelmoraText,
} from '#/components';
import { isOfferComplete } from '#/core/cart';
import { MY_CART_PRODUCT_CARD } from '#/core/constants/componentKeys';
import { BOGO } from '#/core/constants/promotions';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { formatMoney } from '#/core/format';
import type { CartItemGroup } from '#/core/records/cart';
import { successToast } from '#/core/report';
import { goBack, navigate, useParams } from '#/core/routes';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import { HorizontalScrollView, useScrollToEnd } from '#/platform/list';
import { DataList } from '#/screens/catalogue/list/DataList';

import { OfferFooter } from '../OfferFooter';
import { removeItemFromCartHandler } from '../lines/changeLine';
import { useGoBackIfFocused } from '../useGoBackIfFocused';
import { BogoLine } from './BogoLine';
import { useBogoTexts } from './texts';

/** A buy-one-get-one offer: its items in the cart, and products to choose the others from. */
export function BogoScreen() {
  const group = useGroup();
  if (!group) {
    return (
      <Screen>
        <Loader />
      </Screen>
    );
  }
  return (
    <Screen header={<Header label={group.name ?? ''} />} footer={<Footer />}>
      <LinesInCart group={group} />
      {isOfferComplete(group) ? <Complete /> : <ProductSelection group={group} />}
    </Screen>
  );
}

/** The offer’s lines. The screen closes once there are none. */
function useGroup(): CartItemGroup | undefined {
  const { bogoSetId } = useParams<'BOGO_SCREEN'>();
  const isFocused = useIsFocused();
  const group = useAppSelector(({ cart }) => cart.cartModifiedData?.[BOGO]?.[bogoSetId]);
  const isCartLoaded = useAppSelector(({ cart }) => !cart.cartItemsLoading);
  const hasEnded = isCartLoaded && !group;
  useEffect(() => {
    if (isFocused && hasEnded) goBack();
  }, [isFocused, hasEnded]);
  return group;
}

function LinesInCart({ group }: { group: CartItemGroup }) {
  const scrollToEnd = useScrollToEnd();
  const [isRemoving, remove] = useAsyncAction(removeItemFromCartHandler);
  return (
    <View style={styles.lines}>
      <HorizontalScrollView {...scrollToEnd} contentContainerStyle={styles.row}>
        {group.items.map((line) => (
          <BogoLine key={line._id} line={line} onRemove={() => remove(line)} />
        ))}
      </HorizontalScrollView>
      {isRemoving && <LoadingOverlay />}
    </View>
  );
}

const cardDefaults = { AddedCartLabel: '' };

function ProductSelection({ group }: { group: CartItemGroup }) {
  const goBackIfFocused = useGoBackIfFocused();
  const { pickFree } = useBogoTexts();
  const { AddedCartLabel } = useTexts(SCREEN_NAME_MY_CART, MY_CART_PRODUCT_CARD, cardDefaults);
  return (
    <>
      <VelmoraText variant="xsmall" mediumText accessibilityRole="header" style={styles.heading}>
        {pickFree}
      </VelmoraText>
      <DataList
        plpCategoryId={group.addMoreFrom?.[0] ?? ''}
        usedIn="bogo"
        addedMessage={AddedCartLabel}
        onAdded={() => {
          goBackIfFocused();
          successToast(AddedCartLabel);
        }}
      />
    </>
  );
}

const completeTexts = { en: 'Your free item is in your cart', ar: 'منتجك المجاني في سلتك' };

const Complete = () => (
  <VelmoraText variant="xsmall" mediumText style={styles.heading}>
    {completeTexts[useLanguage()]}
  </VelmoraText>
);

function Footer() {
  const texts = useBogoTexts();
  const cart = useAppSelector((state) => state.cart.cartData);
  return (
    <OfferFooter
      backLabel={texts.firstButton}
      label={texts.secondButton}
      onPress={() => navigate(SCREEN_NAME_MY_CART)}
    >
      <VelmoraText variant="T14" center color={palette.green_4} style={styles.total}>
        {texts.cartTotal}
        <VelmoraText variant="T14" mediumText color={palette.green_4}>
          {formatMoney(cart.countryInfo?.currency, cart.grandTotal)}
        </VelmoraText>
      </VelmoraText>
    </OfferFooter>
  );
}

const styles = StyleSheet.create({
  lines: { marginHorizontal: 10, ...outline() },
  row: { flexGrow: 1, gap: 10, padding: 10 },
  heading: { marginTop: 14, marginHorizontal: 10 },
  total: { paddingTop: 10 },
});
