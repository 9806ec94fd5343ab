import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  LoadFailure,
  Loader,
  LoaderModal,
  OrdersHeader,
  palette,
  Screen,
  Touchable,
  VelmoraText,
} from '#/components';
import { EmptyList } from '#/components/illustration/EmptyList';
import { COMPONENT_NAME_EMPTY_PAGE_DATA } from '#/core/constants/componentKeys';
import { SCREEN_NAME_EMPTY_SCREEN } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { List } from '#/platform/list';

import { SignInForOrders } from '../SignInForOrders';
import { useOrderTexts } from '../texts';
import { OrderItem } from './OrderItem';
import { type OrderMode, useOrderHistory } from './useOrderHistory';

/** What the customer ordered, online and in the stores. */
export function MyOrders() {
  const texts = useOrderTexts();
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  return (
    <Screen
      header={<OrdersHeader mainTitle={texts.orders} description={texts.orderDesc} />}
      style={styles.screen}
    >
      {isSignedIn ? <History /> : <SignInForOrders />}
    </Screen>
  );
}

function History() {
  const [mode, setMode] = useState<OrderMode>('online');
  const history = useOrderHistory(mode);
  const { orders, isLoading, hasFailed, hasMore, lacksPage, reload, loadMore } = history;
  const isEmpty = orders.length === 0;
  return (
    <>
      {hasFailed && isEmpty ? (
        <LoadFailure onRetry={reload} style={styles.list} />
      ) : (
        <List
          key={mode}
          items={orders}
          keyOf={({ referenceNo }) => referenceNo}
          renderItem={(order) => (
            <View key={order.referenceNo} style={styles.order}>
              <OrderItem order={order} isStoreOrder={mode === 'store'} />
            </View>
          )}
          empty={isLoading ? null : <NoOrders />}
          footer={
            <View style={styles.end}>
              {hasMore && (lacksPage ? <LoadFailure onRetry={loadMore} /> : <Loader />)}
            </View>
          }
          onEnd={loadMore}
          endDistance={0.7}
          onRefresh={reload}
          style={styles.list}
        />
      )}
      <ModeSwitch mode={mode} onChange={setMode} isBlocked={isLoading && isEmpty} />
      <LoaderModal visible={isLoading && isEmpty} showLoader />
    </>
  );
}

const emptyTexts = {
  noOrderHistoryLabel: 'No Order History',
  noHistoryOrders: 'No history of Orders made on dovuziroroz',
};

function NoOrders() {
  const texts = useTexts(SCREEN_NAME_EMPTY_SCREEN, COMPONENT_NAME_EMPTY_PAGE_DATA, emptyTexts);
  return (
    <EmptyList
      picture="emptyOrders"
      title={texts.noOrderHistoryLabel}
      description={texts.noHistoryOrders}
    />
  );
}

interface ModeSwitchProps {
  mode: OrderMode;
  onChange: (mode: OrderMode) => void;
  isBlocked: boolean;
}

function ModeSwitch({ mode, onChange, isBlocked }: ModeSwitchProps) {
  const texts = useOrderTexts();
  const modes = { online: texts.onlineLabel, store: texts.storeLabel };
  return (
    <View style={styles.switch}>
      {(Object.keys(modes) as OrderMode[]).map((each) => {
        const isChosen = each === mode;
        return (
          <Touchable
            key={each}
            label={modes[each]}
            accessibilityRole="radio"
            accessibilityState={{ checked: isChosen }}
            onPress={() => !isBlocked && onChange(each)}
            hitSlop={4}
            style={[styles.segment, isChosen && styles.chosen]}
          >
            <VelmoraText
              variant="T13"
              mediumText
              color={isChosen ? palette.black_6 : palette.white}
            >
              {modes[each]}
            </VelmoraText>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: palette.white_2 },
  list: { flex: 1 },
  order: { marginBottom: 10 },
  end: { minHeight: 100, justifyContent: 'center' },
  switch: {
    position: 'absolute',
    bottom: 40,
    alignSelf: 'center',
    flexDirection: 'row',
    padding: 4,
    borderRadius: 24,
    backgroundColor: palette.black_6,
  },
  segment: { height: 40, justifyContent: 'center', paddingHorizontal: 22, borderRadius: 20 },
  chosen: { backgroundColor: palette.white },
});
