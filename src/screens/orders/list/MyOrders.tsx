import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  FloatingBar,
  ListFooter,
  LoaderModal,
  LoadFailure,
  OrdersHeader,
  palette,
  Screen,
  Touchable,
  useFrameSize,
  VelmoraText,
} from '#/components';
import { EmptyState } from '#/components/illustration/EmptyState';
import { COMPONENT_NAME_EMPTY_PAGE_DATA } from '#/core/constants/componentKeys';
import { SCREEN_NAME_EMPTY_SCREEN } from '#/core/constants/screens';
import type { OrderListItem } from '#/core/records/orders';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { List } from '#/platform/list';

import { OrdersSignInPrompt } from '../OrdersSignInPrompt';
import { useOrderTexts } from '../texts';
import { OrderItem } from './OrderItem';
import { useOnlineOrders, useStoreOrders } from './orderHistory';

type OrderMode = 'online' | 'store';

/** The customer’s online and store orders. */
export function MyOrders() {
  const texts = useOrderTexts();
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  return (
    <Screen
      header={<OrdersHeader mainTitle={texts.orders} description={texts.orderDesc} />}
      style={styles.screen}
    >
      {isSignedIn ? <OrderHistory /> : <OrdersSignInPrompt />}
    </Screen>
  );
}

function OrderHistory() {
  const [mode, setMode] = useState<OrderMode>('online');
  return (
    <>
      {/* First in keyboard and screen reader order, although it may float above the list. */}
      <ModeSwitch mode={mode} onChange={setMode} />
      {mode === 'online' ? <OnlineOrders /> : <StoreOrders />}
    </>
  );
}

function OnlineOrders() {
  const { orders, status, fetchMore, retry, refreshing, onRefresh } = useOnlineOrders();
  const isEmpty = orders.length === 0;
  if (status === 'failed' && isEmpty) return <LoadFailure onRetry={retry} style={styles.list} />;
  return (
    <>
      <Orders
        orders={orders}
        empty={status === 'loaded' ? <NoOrders /> : null}
        footer={<ListFooter status={status} onRetry={retry} />}
        onEndReached={fetchMore}
        refreshing={refreshing}
        onRefresh={onRefresh}
      />
      <LoaderModal visible={status === 'loading' && isEmpty} showLoader />
    </>
  );
}

function StoreOrders() {
  const { orders, isLoading, hasFailed, retry, refreshing, onRefresh } = useStoreOrders();
  if (hasFailed) return <LoadFailure onRetry={retry} style={styles.list} />;
  return (
    <>
      <Orders
        isInStores
        orders={orders}
        empty={isLoading ? null : <NoOrders />}
        footer={<View style={styles.end} />}
        refreshing={refreshing}
        onRefresh={onRefresh}
      />
      <LoaderModal visible={isLoading} showLoader />
    </>
  );
}

interface OrdersProps {
  orders: OrderListItem[];
  isInStores?: boolean;
  empty: ReactElement | null;
  footer: ReactElement;
  onEndReached?: () => void;
  refreshing?: boolean;
  onRefresh: () => void;
}

const Orders = ({ orders, isInStores = false, ...list }: OrdersProps) => (
  <List
    {...list}
    items={orders}
    keyExtractor={({ referenceNo }) => referenceNo}
    renderItem={(order) => (
      <View key={order.referenceNo} style={styles.order}>
        <OrderItem order={order} isStoreOrder={isInStores} />
      </View>
    )}
    onEndReachedThreshold={0.7}
    style={styles.list}
  />
);

const emptyTexts = {
  noOrderHistoryLabel: 'No Order History',
  noHistoryOrders: 'No history of Orders made on dovuziroroz',
};

function NoOrders() {
  const texts = useTexts(SCREEN_NAME_EMPTY_SCREEN, COMPONENT_NAME_EMPTY_PAGE_DATA, emptyTexts);
  return (
    <EmptyState
      illustration="emptyOrders"
      title={texts.noOrderHistoryLabel}
      description={texts.noHistoryOrders}
    />
  );
}

const MIN_FLOATING_HEIGHT = 560;

interface ModeSwitchProps {
  mode: OrderMode;
  onChange: (mode: OrderMode) => void;
}

function ModeSwitch({ mode, onChange }: ModeSwitchProps) {
  const texts = useOrderTexts();
  // On low windows, it would cover the message of an empty list.
  const canFloat = useFrameSize().height >= MIN_FLOATING_HEIGHT;
  const modes = { online: texts.onlineLabel, store: texts.storeLabel };
  return (
    <FloatingBar canFloat={canFloat}>
      <View accessibilityRole="radiogroup" accessibilityLabel={texts.orders} style={styles.switch}>
        {(Object.keys(modes) as OrderMode[]).map((each) => {
          const isSelected = each === mode;
          return (
            <Touchable
              key={each}
              label={modes[each]}
              accessibilityRole="radio"
              accessibilityState={{ checked: isSelected }}
              onPress={() => onChange(each)}
              hitSlop={4}
              style={[styles.segment, isSelected && styles.selected]}
            >
              <VelmoraText
                variant="T13"
                mediumText
                color={isSelected ? palette.black_6 : palette.white}
              >
                {modes[each]}
              </VelmoraText>
            </Touchable>
          );
        })}
      </View>
    </FloatingBar>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: palette.white_2 },
  list: { flex: 1 },
  order: { marginBottom: 10 },
  end: { height: 100 },
  switch: {
    flexDirection: 'row',
    padding: 4,
    borderRadius: 24,
    backgroundColor: palette.black_6,
  },
  segment: { height: 40, justifyContent: 'center', paddingHorizontal: 22, borderRadius: 20 },
  selected: { backgroundColor: palette.white },
});
