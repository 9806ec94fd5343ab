import { StyleSheet, View } from 'react-native';

import { CartHeader, Loader, LoadFailure, palette, Screen } from '#/components';
import { MY_CART_EMPTY_SCREEN, MY_CART_HEADER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { device } from '#/platform/device';
import { KeyboardAvoidingView } from '#/platform/keyboard';
import { List } from '#/platform/list';

import { CheckoutBar } from './CheckoutBar';
import { EmptyScreen } from './EmptyScreen';
import { CartLine } from './lines/CartLine';
import { getCartRows } from './lines/rows';
import { Sections, sectionsAboveLines, sectionsBelowLines } from './sections';
import { useCartAnalytics } from './useCartAnalytics';
import { useRefetchCartOnFocus } from './useRefetchCartOnFocus';

export function MyCartScreen() {
  useCartAnalytics();
  const { hasFailed, isRetrying, retry } = useRefetchCartOnFocus();
  const isLoading = useAppSelector((state) => state.cart.cartItemsLoading);
  const isEmpty = useAppSelector(({ cart }) => !cart.cartData.items?.length);

  if (isLoading || (isEmpty && (isRetrying || hasFailed))) {
    return (
      <Screen header={<PlainHeader />}>
        {hasFailed ? <LoadFailure onRetry={retry} style={styles.failure} /> : <Loader />}
      </Screen>
    );
  }
  if (!isEmpty) return <FullCart />;
  return (
    <Screen>
      <EmptyScreen />
    </Screen>
  );
}

const plainHeaderDefaults = { header_label: 'My Cart' };

/** Displayed while the cart is loading, or if it has failed to load. */
function PlainHeader() {
  const texts = useTexts(SCREEN_NAME_MY_CART, MY_CART_EMPTY_SCREEN, plainHeaderDefaults);
  return <CartHeader label={texts.header_label} fromCart />;
}

const defaults = { label: 'My Cart ({num_of_items})' };

function FullCart() {
  const { label } = useTexts(SCREEN_NAME_MY_CART, MY_CART_HEADER, defaults);
  const totalItems = useAppSelector(({ cart }) => cart.cartData.totalItems ?? 0);
  const rows = getCartRows(useAppSelector((state) => state.cart.cartModifiedData));
  return (
    <Screen
      header={<CartHeader label={label} noOfItems={totalItems} fromCart />}
      footer={<CheckoutBar />}
    >
      {/* On iOS, the list adjusts to the keyboard itself. */}
      <KeyboardAvoidingView
        automaticOffset
        behavior="padding"
        enabled={device.os === 'android'}
        style={styles.page}
      >
        <List
          hasMixedItems
          bounces={false}
          items={rows}
          keyExtractor={({ line }) => line._id ?? ''}
          renderItem={(row) => <CartLine row={row} />}
          header={<Sections sections={sectionsAboveLines} />}
          footer={
            <View style={styles.belowLines}>
              <Sections sections={sectionsBelowLines} />
            </View>
          }
        />
      </KeyboardAvoidingView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  failure: { flex: 1 },
  page: { flex: 1 },
  belowLines: { marginTop: 14, borderTopWidth: 6.5, borderColor: palette.grey_10 },
});
