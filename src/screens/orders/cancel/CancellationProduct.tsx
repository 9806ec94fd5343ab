import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DescriptionWithIcon, GoodsLine, Icon, palette, VelmoraText } from '#/components';
import { money } from '#/core/format';
import type { CancellableItem } from '#/core/records/orders';
import type { RootStackRoutes } from '#/core/routes';
import { useAnswer } from '#/core/useAnswer';
import { useSizeText } from '#/screens/cart/lines/size';
import { cancelTracking } from '#/services/orders';

import { AlertBoxMain } from '../claims/AlertBoxMain';
import { TrackingSheetButtonCard } from '../claims/TrackingSheetButtonCard';
import { useOrderTexts } from '../texts';
import { CancellationForm } from './CancellationForm';
import { noteOn, refundNote, stateOf } from './rules';
import { useCancelSwitches, useCancelTexts } from './texts';

interface CancellationProductProps {
  item: CancellableItem;
  route: RootStackRoutes['ITEM CANCELLATION'];
}

/** An item that can be cancelled, or how its cancellation goes. */
export function CancellationProduct({ item, route }: CancellationProductProps) {
  const texts = useCancelTexts();
  const { qty } = useOrderTexts();
  const sizeOf = useSizeText();
  const { cancelStatuses } = useCancelSwitches();
  const [isCancelled, setCancelled] = useState(false);
  const state = stateOf(item, route.shipmentNo ?? '', cancelStatuses);
  const note = noteOn(item, state);
  return (
    <View style={styles.card}>
      {state.isBeingCancelled && route.showIndividually && <Progress item={item} route={route} />}
      <GoodsLine
        picture={item.image}
        size={99}
        name={item.name}
        details={[!!item.Qty && `${qty}: ${item.Qty}`, sizeOf(item.customizationInfo)]}
        price={item.total ? money(item.currency, item.total) : undefined}
      >
        {note && (
          <DescriptionWithIcon
            icon={<Icon name={note.icon} size={14} />}
            descriptionText={String(texts[note.text])}
          />
        )}
      </GoodsLine>
      {state.isBeingCancelled && <Wish item={item} isPaidAtDoor={state.isPaidAtDoor} />}
      {state.canBeCancelled && (
        <CancellationForm
          item={item}
          route={route}
          isPaidAtDoor={state.isPaidAtDoor}
          onCancelled={() => setCancelled(true)}
        />
      )}
      {isCancelled && <AlertBoxMain type="success" description={texts.itemCancelledSuccessFully} />}
    </View>
  );
}

/** Where the cancellation stands, and what becomes of the money. */
function Progress({ item, route }: CancellationProductProps) {
  const texts = useCancelTexts();
  const { sku = '', lineNumber } = item;
  const { data: steps = [], isLoading } = useAnswer(
    () => cancelTracking({ shipmentNo: route.shipmentNo ?? '', sku, lineNumber }),
    lineNumber ?? sku,
  );
  const refund = refundNote(item.resolutionType, texts);
  if (isLoading) return null;
  return (
    <>
      <TrackingSheetButtonCard
        steps={steps}
        labelIfDate={texts.t_labelIfDate}
        buttonLabel={texts.t_buttonLabel}
        title={texts.cancelationStatus}
        noSteps={texts.trackingFailed}
      />
      {refund && <AlertBoxMain type="info_1_finished" description={refund} />}
    </>
  );
}

/** What the shopper asked for when cancelling it. */
function Wish({ item, isPaidAtDoor }: { item: CancellableItem; isPaidAtDoor: boolean }) {
  const texts = useCancelTexts();
  const { cancelReason, resolutionType } = item;
  const mode = texts.cancelationResolutionModes.find(({ value }) => value === resolutionType);
  const rows = [
    [texts.reasonForCancellation, cancelReason],
    [texts.transactionResolution, !isPaidAtDoor && (mode?.label || resolutionType)],
  ];
  return rows.map(
    ([label, value]) =>
      value && (
        <VelmoraText key={String(label)} variant="T11">
          {`${label} - `}
          <VelmoraText variant="T11" mediumText italic>
            {value}
          </VelmoraText>
        </VelmoraText>
      ),
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 12, borderWidth: 1, borderRadius: 6, borderColor: palette.grey_12 },
});
