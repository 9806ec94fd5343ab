import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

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
import { DataList } from '#/screens/catalogue/list/DataList';

import { OfferFooter } from '../OfferFooter';
import { removeItemFromCartHandler } from '../lines/changeLine';
import { useGoBackIfFocused } from '../useGoBackIfFocused';
import { BogoLine } from './BogoLine';
import { useBogoTexts } from './texts';

/** One buy-one-get-one offer: what the cart holds of it, and the goods to choose the rest from. */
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
      {isOfferComplete(group) ? <Complete /> : <Choice group={group} />}
    </Screen>
  );
}

/** The offer's lines. Without any there is nothing to do here: the screen closes. */
function useGroup(): CartItemGroup | undefined {
  const { bogoSetId } = useParams<'BOGO_SCREEN'>();
  const isFocused = useIsFocused();
  const group = useAppSelector(({ cart }) => cart.cartModifiedData?.[BOGO]?.[bogoSetId]);
  const isCartKnown = useAppSelector(({ cart }) => !cart.cartItemsLoading);
  const isOver = isCartKnown && !group;
  useEffect(() => {
    if (isFocused && isOver) goBack();
  }, [isFocused, isOver]);
  return group;
}

function LinesInCart({ group }: { group: CartItemGroup }) {
  const row = useRef<ScrollView>(null);
  const [isRemoving, remove] = useAsyncAction(removeItemFromCartHandler);
  return (
    <View style={styles.lines}>
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        // What was added last comes into view.
        onContentSizeChange={() => row.current?.scrollToEnd({ animated: true })}
        contentContainerStyle={styles.row}
      >
        {group.items.map((line) => (
          <BogoLine key={line._id} line={line} onRemove={() => remove(line)} />
        ))}
      </ScrollView>
      {isRemoving && <LoadingOverlay />}
    </View>
  );
}

const cardDefaults = { AddedCartLabel: '' };

function Choice({ group }: { group: CartItemGroup }) {
  const leave = useGoBackIfFocused();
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
          leave();
          successToast(AddedCartLabel);
        }}
      />
    </>
  );
}

const complete = { en: 'Your free item is in your cart', ar: 'منتجك المجاني في سلتك' };

const Complete = () => (
  <VelmoraText variant="xsmall" mediumText style={styles.heading}>
    {complete[useLanguage()]}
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
  row: { gap: 10, padding: 10 },
  heading: { marginTop: 14, marginHorizontal: 10 },
  total: { paddingTop: 10 },
});
