import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DescriptionWithIcon, LineItem, Icon, palette, VelmoraText } from '#/components';
import { formatMoney } from '#/core/format';
import { useQueryKeys } from '#/core/queryKeys';
import type { CancellableItem } from '#/core/records/orders';
import type { RootStackRoutes } from '#/core/routes';
import { retryUnlessRejected, unwrap } from '#/services/clients/result';
import { cancelTracking } from '#/services/orders';

import { AlertBoxMain } from '../claims/AlertBoxMain';
import { TrackingSheetButtonCard } from '../claims/TrackingSheetButtonCard';
import { useOrderTexts } from '../texts';
import { CancellationForm } from './CancellationForm';
import { getCancellationNote, getRefundNote, getCancellationState } from './rules';
import { useCancelConfig, useCancelTexts } from './texts';

interface CancellationProductProps {
  item: CancellableItem;
  route: RootStackRoutes['ITEM CANCELLATION'];
}

/** An item with its cancellation form, or the status of its cancellation. */
export function CancellationProduct({ item, route }: CancellationProductProps) {
  const texts = useCancelTexts();
  const { qty } = useOrderTexts();
  const { cancelStatuses } = useCancelConfig();
  const [isCancelled, setCancelled] = useState(false);
  const state = getCancellationState(item, route.shipmentNo ?? '', cancelStatuses);
  const note = getCancellationNote(item, state);
  return (
    <View style={styles.card}>
      {state.isBeingCancelled && route.showIndividually && <Progress item={item} route={route} />}
      <LineItem
        image={item.image}
        size={99}
        name={item.name}
        details={[!!item.Qty && `${qty}: ${item.Qty}`]}
        price={item.total ? formatMoney(item.currency, item.total) : undefined}
      >
        {note && (
          <DescriptionWithIcon
            icon={<Icon name={note.icon} size={14} />}
            descriptionText={String(texts[note.text])}
          />
        )}
      </LineItem>
      {state.isBeingCancelled && (
        <CancellationSummary item={item} isCashOnDelivery={state.isCashOnDelivery} />
      )}
      {state.canBeCancelled && !isCancelled && (
        <CancellationForm
          item={item}
          route={route}
          isCashOnDelivery={state.isCashOnDelivery}
          onCancelled={() => setCancelled(true)}
        />
      )}
      {isCancelled && <AlertBoxMain type="success" description={texts.itemCancelledSuccessFully} />}
    </View>
  );
}

/** The status of the cancellation and its refund. */
function Progress({ item, route }: CancellationProductProps) {
  const texts = useCancelTexts();
  const { sku = '' } = item;
  const { shipmentNo = '' } = route;
  const {
    data: steps = [],
    isLoading,
    failureCount,
  } = useQuery({
    queryKey: useQueryKeys().cancellation(shipmentNo, sku),
    queryFn: () => unwrap(cancelTracking({ shipmentNo, sku })),
    retry: retryUnlessRejected,
  });
  const refund = getRefundNote(item.resolutionType, texts);
  if (isLoading && failureCount === 0) return null;
  return (
    <>
      <TrackingSheetButtonCard
        steps={steps}
        labelIfDate={texts.t_labelIfDate}
        buttonLabel={texts.t_buttonLabel}
        title={texts.cancelationStatus}
        noStepsMessage={texts.trackingFailed}
      />
      {refund && <AlertBoxMain type="info_1_finished" description={refund} />}
    </>
  );
}

/** The selected reason and refund method. */
function CancellationSummary({
  item,
  isCashOnDelivery,
}: {
  item: CancellableItem;
  isCashOnDelivery: boolean;
}) {
  const texts = useCancelTexts();
  const { cancelReason, resolutionType } = item;
  const mode = texts.cancelationResolutionModes.find(({ value }) => value === resolutionType);
  const rows = [
    [texts.reasonForCancellation, cancelReason],
    [texts.transactionResolution, !isCashOnDelivery && (mode?.label || resolutionType)],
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
