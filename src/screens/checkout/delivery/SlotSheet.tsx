import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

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

/** Every shipment with the days and times that it may come. */
export function SlotSheet(all: Shipments) {
  const { shipments, isOpen, close, book } = all;
  const texts = useSlotTexts();
  const { height } = useFrameSize();
  const list = useRef<ScrollView>(null);
  const tops = useRef<number[]>([]);

  async function bookAndGoOn(place: number, timeId: string) {
    const isBooked = await book(shipments[place]?.shipmentId ?? '', timeId);
    const next = tops.current[place + 1];
    if (isBooked && next !== undefined) list.current?.scrollTo({ y: next, animated: true });
  }
  const hasChoice = shipments.some(({ showCalendar }) => showCalendar);
  return (
    <VelmoraBottomSheet
      visible={isOpen}
      header={hasChoice ? texts.chooseDeliveryDateAndTime : texts.viewDeliveryDate}
      heigtPercentage={0.9}
      closeOnPressBack
      closeOnDragDown
      scroll={false}
      onCloseHandler={close}
      footer={<Footer {...all} />}
    >
      <Seperator extraStyle={styles.separator} />
      <ScrollView ref={list} bounces={false} style={{ maxHeight: height * 0.65 }}>
        {shipments.map((shipment, place) => (
          <View
            key={shipment.shipmentId ?? place}
            onLayout={({ nativeEvent }) => void (tops.current[place] = nativeEvent.layout.y)}
          >
            <ShipmentSlots
              {...all}
              shipment={shipment}
              place={place}
              onSelectTime={(timeId) => void bookAndGoOn(place, timeId)}
            />
          </View>
        ))}
      </ScrollView>
    </VelmoraBottomSheet>
  );
}

/** How many shipments have their time; the way on once all have. */
function Footer({ shipments, tappedDays, pendingTime }: Shipments) {
  const texts = useSlotTexts();
  const close = useCloseSheet();
  const withCalendar = shipments.filter(({ showCalendar }) => showCalendar);
  const timed = withCalendar.filter(
    (shipment) => getSelectedDay(shipment, tappedDays[shipment.shipmentId ?? '']).timeId,
  );
  const progress = texts.progressingLabel
    .replace('{current}', String(timed.length))
    .replace('{total}', String(withCalendar.length));
  return (
    <View style={styles.footer}>
      {timed.length < withCalendar.length || pendingTime ? (
        <View style={styles.progress}>
          <ProgressRing progress={timed.length / withCalendar.length} />
          <VelmoraText variant="T13" bold style={styles.words}>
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
  words: { flexShrink: 1 },
  continue: { flex: 1, height: 48 },
});
