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

/** First the store where the order is collected, then who comes for it. */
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
        <Pickup stores={stores} receiver={receiver} onRetry={hasFailed ? retry : undefined} />
      )}
    </Screen>
  );
}

interface PickupProps extends Omit<StoreListProps, 'selected' | 'onSelect'> {
  receiver: ReceiverValues;
}

function Pickup({ stores, receiver, onRetry }: PickupProps) {
  const texts = usePickupTexts();
  const [chosen, setChosen] = useState<StoreRecord>();
  const [isStoreSettled, setStoreSettled] = useState(false);
  const form = useForm(receiver, useReceiverRules(), {
    onSubmit: (values) => chosen && confirmPickupStore(chosen, values),
  });
  const [isSwitching, switchHome] = useAsyncAction(async () => {
    if (await switchToHomeDelivery()) goToCheckout();
  });
  return (
    <View style={styles.fill}>
      <KeyBoardAwareView>
        <DeliveryContainer selected={CLICK_AND_COLLECT} onSelect={switchHome} />
        <View style={styles.map}>
          <StoreMap store={chosen} heightRatio={isStoreSettled ? 0.3 : 0.35} />
        </View>
        {chosen && isStoreSettled ? (
          <ReceiverForm
            store={chosen}
            onChangeStore={() => setStoreSettled(false)}
            field={form.field}
          />
        ) : (
          <StoreList stores={stores} selected={chosen} onSelect={setChosen} onRetry={onRetry} />
        )}
      </KeyBoardAwareView>
      <BottomArea>
        <MainButton
          label={isStoreSettled ? texts.continueBtnLabel : texts.selectStoreLabel}
          disabled={!chosen || form.isBusy}
          processing={form.isBusy}
          onPress={isStoreSettled ? form.submit : () => setStoreSettled(true)}
          backgroundColor={chosen ? palette.black : palette.disabled_button_color}
        />
      </BottomArea>
      <LoaderModal visible={isSwitching} showLoader />
    </View>
  );
}

/** Guests are written to at the address that they give; customers may have none. */
function useReceiverRules() {
  const { firstName, lastName, email, mobile } = useValidationRules();
  const isGuest = useAppSelector((state) => !state.auth.authToken);
  return [firstName, lastName, isGuest ? email : { ...email, requiredMessage: undefined }, mobile];
}

interface StoreListProps {
  stores: StoreRecord[];
  selected?: StoreRecord;
  onSelect: (store: StoreRecord) => void;
  /** Given when the stores could not be loaded. */
  onRetry?: () => void;
}

function StoreList({ stores, selected, onSelect, onRetry }: StoreListProps) {
  const language = useLanguage();
  const { selectStoreLabel } = usePickupTexts();
  if (onRetry) return <LoadFailure onRetry={onRetry} />;
  const isChosen = ({ storeCode }: StoreRecord) => storeCode === selected?.storeCode;
  // The chosen one stays in view, also when the list has come anew without it.
  const all = selected && !stores.some(isChosen) ? [...stores, selected] : stores;
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={selectStoreLabel} style={styles.list}>
      {all.map((store) => (
        <RadioRow
          key={store.storeCode}
          label={store.storeName?.[language] ?? ''}
          isSelected={isChosen(store)}
          onPress={() => onSelect(store)}
        />
      ))}
      {all.length === 0 && (
        <VelmoraText variant="T14" center>
          {noStores[language]}
        </VelmoraText>
      )}
    </View>
  );
}

const noStores = {
  en: 'Pickup isn’t available at any store right now',
  ar: 'لا يوجد متجر متاح للاستلام حالياً',
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  map: { marginTop: 16 },
  list: { padding: 16 },
});
