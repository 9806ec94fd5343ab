import { useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';

import {
  MainButton,
  outline,
  Seperator,
  TextLink,
  useFrameSize,
  VelmoraBottomSheet,
  VelmoraText,
} from '#/components';
import { useCloseSheet } from '#/platform/sheet';

import { ProgressRing } from './ProgressRing';
import { ShipmentSlots } from './ShipmentSlots';
import { getSelectedDay } from './slots';
import { useSlotTexts } from './texts';
import type { Shipments } from './useShipments';

/** Selects delivery dates and times for all shipments. */
export function SlotSheet(props: Shipments) {
  const { shipments, isOpen, close, book } = props;
  const texts = useSlotTexts();
  const { height } = useFrameSize();
  const list = useRef<ScrollViewInstance>(null);
  const offsets = useRef<number[]>([]);

  async function bookAndScroll(shipmentIndex: number, timeId: string) {
    const isBooked = await book(shipments[shipmentIndex]?.shipmentId ?? '', timeId);
    const nextOffset = offsets.current[shipmentIndex + 1];
    if (isBooked && nextOffset !== undefined)
      list.current?.scrollTo({ y: nextOffset, animated: true });
  }
  const hasCalendar = shipments.some(({ showCalendar }) => showCalendar);
  return (
    <VelmoraBottomSheet
      visible={isOpen}
      header={hasCalendar ? texts.chooseDeliveryDateAndTime : texts.viewDeliveryDate}
      heigtPercentage={0.9}
      closeOnPressBack
      closeOnDragDown
      scroll={false}
      onCloseHandler={close}
      footer={<Footer {...props} />}
    >
      <Seperator extraStyle={styles.separator} />
      <ScrollView ref={list} bounces={false} style={{ maxHeight: height * 0.65 }}>
        {shipments.map((shipment, shipmentIndex) => (
          <View
            key={shipment.shipmentId ?? shipmentIndex}
            onLayout={({ nativeEvent }) =>
              void (offsets.current[shipmentIndex] = nativeEvent.layout.y)
            }
          >
            <ShipmentSlots
              {...props}
              shipment={shipment}
              shipmentIndex={shipmentIndex}
              onSelectTime={(timeId) => void bookAndScroll(shipmentIndex, timeId)}
            />
          </View>
        ))}
      </ScrollView>
    </VelmoraBottomSheet>
  );
}

/** Shows the progress until every shipment has a time slot, then the button to continue. */
function Footer({ shipments, tappedDays, pendingTime }: Shipments) {
  const texts = useSlotTexts();
  const close = useCloseSheet();
  const withCalendar = shipments.filter(({ showCalendar }) => showCalendar);
  const scheduled = withCalendar.filter(
    (shipment) => getSelectedDay(shipment, tappedDays[shipment.shipmentId ?? '']).timeId,
  );
  const progress = texts.progressingLabel
    .replace('{current}', String(scheduled.length))
    .replace('{total}', String(withCalendar.length));
  return (
    <View style={styles.footer}>
      {scheduled.length < withCalendar.length || pendingTime ? (
        <View style={styles.progress}>
          <ProgressRing progress={scheduled.length / withCalendar.length} />
          <VelmoraText variant="T13" bold style={styles.progressText}>
            {progress}
          </VelmoraText>
        </View>
      ) : (
        <MainButton label={texts.continueLabel} onPress={close} style={styles.continue} />
      )}
      <TextLink label={texts.skipLabel} onPress={close} variant="T13" />
    </View>
  );
}

const styles = StyleSheet.create({
  separator: { marginTop: 10 },
  footer: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 12 },
  progress: {
    flex: 1,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingHorizontal: 8,
    ...outline(),
  },
  progressText: { flexShrink: 1 },
  continue: { flex: 1, height: 48 },
});
