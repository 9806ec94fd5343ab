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
  usePersonRules,
  VelmoraHeader,
  VelmoraText,
} from '#/components';
import { CLICK_AND_COLLECT } from '#/core/constants/delivery';
import type { StoreRecord } from '#/core/records/stores';
import { useAppSelector } from '#/core/store';
import { useBusy } from '#/core/useBusy';
import { BottomArea } from '#/screens/address/BottomArea';
import { goToCheckout } from '#/screens/address/goToCheckout';

import { deliverHome } from '../delivery/deliver';
import { DeliveryContainer } from '../delivery/DeliveryContainer';
import { collectAt } from './collectAt';
import { type ReceiverValues, useKnownReceiver } from './receiver';
import { ReceiverForm } from './ReceiverForm';
import { StoreMap } from './StoreMap';
import { usePickupTexts } from './texts';
import { useStores } from './useStores';

/** First the store where the order is collected, then who comes for it. */
export function ClickAndCollectScreen() {
  const { pageTitle } = usePickupTexts();
  const { stores, isLoading, hasFailed, retry } = useStores('isClickCollect');
  const receiver = useKnownReceiver();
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

interface PickupProps extends Omit<StoreListProps, 'chosen' | 'onChoose'> {
  receiver: ReceiverValues;
}

function Pickup({ stores, receiver, onRetry }: PickupProps) {
  const texts = usePickupTexts();
  const [chosen, setChosen] = useState<StoreRecord>();
  const [isStoreSettled, setStoreSettled] = useState(false);
  const form = useForm(receiver, useReceiverRules(), {
    onSubmit: (values) => chosen && collectAt(chosen, values),
  });
  const [isSwitching, switchHome] = useBusy(async () => {
    if (await deliverHome()) goToCheckout();
  });
  return (
    <View style={styles.fill}>
      <KeyBoardAwareView>
        <DeliveryContainer chosen={CLICK_AND_COLLECT} onChoose={switchHome} />
        <View style={styles.map}>
          <StoreMap store={chosen} share={isStoreSettled ? 0.3 : 0.35} />
        </View>
        {chosen && isStoreSettled ? (
          <ReceiverForm
            store={chosen}
            onChangeStore={() => setStoreSettled(false)}
            field={form.field}
          />
        ) : (
          <StoreList stores={stores} chosen={chosen} onChoose={setChosen} onRetry={onRetry} />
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
  const { firstName, lastName, email, mobile } = usePersonRules();
  const isGuest = useAppSelector((state) => !state.auth.authToken);
  return [firstName, lastName, isGuest ? email : { ...email, empty: undefined }, mobile];
}

interface StoreListProps {
  stores: StoreRecord[];
  chosen?: StoreRecord;
  onChoose: (store: StoreRecord) => void;
  /** Given when the stores could not be loaded. */
  onRetry?: () => void;
}

function StoreList({ stores, chosen, onChoose, onRetry }: StoreListProps) {
  const language = useLanguage();
  const { selectStoreLabel } = usePickupTexts();
  if (onRetry) return <LoadFailure onRetry={onRetry} />;
  const isChosen = ({ storeCode }: StoreRecord) => storeCode === chosen?.storeCode;
  // The chosen one stays in view, also when the list has come anew without it.
  const all = chosen && !stores.some(isChosen) ? [...stores, chosen] : stores;
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={selectStoreLabel} style={styles.list}>
      {all.map((store) => (
        <RadioRow
          key={store.storeCode}
          label={store.storeName?.[language] ?? ''}
          isChosen={isChosen(store)}
          onPress={() => onChoose(store)}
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
  en: 'No store hands out orders at the moment',
  ar: 'لا يوجد متجر متاح للاستلام حالياً',
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  map: { marginTop: 16 },
  list: { padding: 16 },
});
