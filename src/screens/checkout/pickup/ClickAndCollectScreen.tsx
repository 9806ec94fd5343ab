import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  KeyBoardAwareView,
  Loader,
  LoaderModal,
  LoadFailure,
  MainButton,
  palette,
  RadioRow,
  Screen,
  Seperator,
  useForm,
  useLanguage,
  useValidationRules,
  VelmoraHeader,
  VelmoraText,
} from '#/components';
import { CLICK_AND_COLLECT } from '#/core/constants/delivery';
import type { StoreRecord } from '#/core/records/stores';
import { useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import { BottomArea } from '#/screens/address/BottomArea';
import { goToCheckout } from '#/screens/address/goToCheckout';

import { switchToHomeDelivery } from '../delivery/switchDelivery';
import { DeliveryContainer } from '../delivery/DeliveryContainer';
import { confirmPickupStore } from './confirmPickupStore';
import { type ReceiverValues, useDefaultReceiver } from './receiver';
import { ReceiverForm } from './ReceiverForm';
import { StoreMap } from './StoreMap';
import { usePickupTexts } from './texts';
import { useStores } from './useStores';

/** Selects the pickup store, then collects the contact details. */
export function ClickAndCollectScreen() {
  const { pageTitle } = usePickupTexts();
  const { stores, isLoading, hasFailed, retry } = useStores('isClickCollect');
  const receiver = useDefaultReceiver();
  return (
    <Screen
      header={
        <>
          <VelmoraHeader type="profile_header" showBackButton header={pageTitle} />
          <Seperator />
        </>
      }
    >
      {isLoading || !receiver ? (
        <Loader />
      ) : (
        <PickupForm stores={stores} receiver={receiver} onRetry={hasFailed ? retry : undefined} />
      )}
    </Screen>
  );
}

interface PickupFormProps extends Omit<StoreListProps, 'selected' | 'onSelect'> {
  receiver: ReceiverValues;
}

function PickupForm({ stores, receiver, onRetry }: PickupFormProps) {
  const texts = usePickupTexts();
  const [selectedStore, setSelectedStore] = useState<StoreRecord>();
  const [isStoreConfirmed, setStoreConfirmed] = useState(false);
  const form = useForm(receiver, useReceiverRules(), {
    onSubmit: (values) => selectedStore && confirmPickupStore(selectedStore, values),
  });
  const [isSwitching, handleHomeDelivery] = useAsyncAction(async () => {
    if (await switchToHomeDelivery()) goToCheckout();
  });
  return (
    <View style={styles.fill}>
      <KeyBoardAwareView>
        <DeliveryContainer selected={CLICK_AND_COLLECT} onSelect={handleHomeDelivery} />
        <View style={styles.map}>
          <StoreMap store={selectedStore} heightRatio={isStoreConfirmed ? 0.3 : 0.35} />
        </View>
        {selectedStore && isStoreConfirmed ? (
          <ReceiverForm
            store={selectedStore}
            onChangeStore={() => setStoreConfirmed(false)}
            field={form.field}
          />
        ) : (
          <StoreList
            stores={stores}
            selected={selectedStore}
            onSelect={setSelectedStore}
            onRetry={onRetry}
          />
        )}
      </KeyBoardAwareView>
      <BottomArea>
        <MainButton
          label={isStoreConfirmed ? texts.continueBtnLabel : texts.selectStoreLabel}
          disabled={!selectedStore || form.isBusy}
          processing={form.isBusy}
          onPress={isStoreConfirmed ? form.submit : () => setStoreConfirmed(true)}
          backgroundColor={selectedStore ? palette.black : palette.disabled_button_color}
        />
      </BottomArea>
      <LoaderModal visible={isSwitching} showLoader />
    </View>
  );
}

/** The email address is optional for signed-in customers. */
function useReceiverRules() {
  const { firstName, lastName, email, mobile } = useValidationRules();
  const isGuest = useAppSelector((state) => !state.auth.authToken);
  return [firstName, lastName, isGuest ? email : { ...email, requiredMessage: undefined }, mobile];
}

interface StoreListProps {
  stores: StoreRecord[];
  selected?: StoreRecord;
  onSelect: (store: StoreRecord) => void;
  /** Set if the stores failed to load. */
  onRetry?: () => void;
}

function StoreList({ stores, selected, onSelect, onRetry }: StoreListProps) {
  const language = useLanguage();
  const { selectStoreLabel } = usePickupTexts();
  if (onRetry) return <LoadFailure onRetry={onRetry} />;
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={selectStoreLabel} style={styles.list}>
      {stores.map((store) => (
        <RadioRow
          key={store.storeCode}
          label={store.storeName?.[language] ?? ''}
          isSelected={store.storeCode === selected?.storeCode}
          onPress={() => onSelect(store)}
        />
      ))}
      {stores.length === 0 && (
        <VelmoraText variant="T14" center>
          {noStoresTexts[language]}
        </VelmoraText>
      )}
    </View>
  );
}

const noStoresTexts = {
  en: 'Pickup isn’t available at any store right now',
  ar: 'لا يوجد متجر متاح للاستلام حالياً',
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  map: { marginTop: 16 },
  list: { padding: 16 },
});
