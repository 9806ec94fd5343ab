import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, IconButton, LoaderAnimation, palette, SmallButton, VelmoraText } from '#/components';
import { useAppSelector } from '#/core/store';

import type { Checkout } from '../useCheckout';
import { needsTimeSlot } from './slots';
import { SlotSheet } from './SlotSheet';
import { useSlotConfig, useSlotTexts } from './texts';
import { useShipments } from './useShipments';
import { MultipleDeliveriesInfo } from './MultipleDeliveriesInfo';

/** The number of shipments, with a button to select their delivery dates and times. */
export function DeliverySlotSelection(checkout: Checkout) {
  const texts = useSlotTexts();
  const { isMobileEnabled, enabledCountriesV2 } = useSlotConfig();
  const country = useAppSelector((state) => state.auth.country);
  const shipmentState = useShipments(checkout);
  const { shipments, isCalculating, open } = shipmentState;
  const [isInfoOpen, setInfoOpen] = useState(false);

  if (
    !isMobileEnabled ||
    !enabledCountriesV2.includes(country) ||
    checkout.destination.isClickAndCollect
  ) {
    return null;
  }
  if (isCalculating) {
    return (
      <View style={styles.row}>
        <LoaderAnimation width={20} />
        <VelmoraText variant="T13" flex>
          {texts.weAreChecking}
        </VelmoraText>
      </View>
    );
  }
  if (shipments.length === 0) return null;
  const hasCalendar = shipments.some(({ showCalendar }) => showCalendar);
  const unscheduledCount = shipments.filter(needsTimeSlot).length;
  return (
    <View style={styles.block}>
      <View style={styles.notice}>
        {unscheduledCount === 0 && <Icon name="checkCircle" size={18} color={palette.green_4} />}
        <VelmoraText variant="T13" mediumText flex>
          {shipments.length > 1 ? texts.multipleDeliveries : texts.singleDeliveries}
        </VelmoraText>
        {unscheduledCount > 1 && (
          <IconButton
            icon="info"
            label={texts.whyWouldIReceive}
            onPress={() => setInfoOpen(true)}
          />
        )}
      </View>
      <View style={styles.notice}>
        <VelmoraText variant="T13" flex>
          {hasCalendar ? texts.doYouWantReschedule : texts.viewYourShipments}
        </VelmoraText>
        <SmallButton
          label={hasCalendar ? texts.changeDeliveryDate : texts.viewDeliveryDate}
          onPress={open}
        />
      </View>
      <SlotSheet {...shipmentState} />
      <MultipleDeliveriesInfo visible={isInfoOpen} onClose={() => setInfoOpen(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 12,
    // As high as the block that replaces it, so that the payment methods don’t move under a tap.
    minHeight: 94,
    padding: 16,
    backgroundColor: palette.white,
  },
  block: { gap: 12, padding: 16, backgroundColor: palette.white },
  notice: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});
