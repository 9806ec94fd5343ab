import { ScrollView, StyleSheet, View } from 'react-native';

import { ProductImageView, Icon, palette, Seperator, VelmoraText } from '#/components';
import { isolateLtr, formatWeekdayDate } from '#/core/format';

import { Calendar } from './Calendar';
import { type CartShipment, needsTimeSlot } from './slots';
import { useSlotTexts } from './texts';
import type { Shipments } from './useShipments';

export interface ShipmentSlotsProps extends Shipments {
  shipment: CartShipment;
  /** Its place among all, from 0. */
  place: number;
  onSelectTime: (timeId: string) => void;
}

/** One shipment: who brings what, and when it comes or may come. */
export function ShipmentSlots(props: ShipmentSlotsProps) {
  const { shipment, place, shipments } = props;
  const texts = useSlotTexts();
  const { items, showCalendar, selected } = shipment;
  const expected = items?.[0]?.nextDeliveryDate;
  return (
    <View style={styles.shipment}>
      <VelmoraText variant="T14" bold>
        {texts.shipmentOf
          .replace('{number}', String(place + 1))
          .replace('{total}', String(shipments.length))}
      </VelmoraText>
      <Provider shipment={shipment} />
      <VelmoraText variant="T12" color={needsTimeSlot(shipment) ? palette.error_2 : palette.grey_7}>
        {showCalendar || !expected ? texts.letUsKnowWhenWeCan : texts.weWillSelectYou}
      </VelmoraText>
      <ScrollView horizontal showsHorizontalScrollIndicator={false}>
        {items?.map(({ image }, index) => (
          <ProductImageView
            key={index}
            source={image ?? undefined}
            fit="cover"
            style={styles.picture}
          />
        ))}
      </ScrollView>
      {showCalendar && <Calendar {...props} />}
      {!showCalendar && expected && (
        <Arrival>{`${texts.expectedDeliveryAt} : ${day(expected)}`}</Arrival>
      )}
      {selected?.timeLabel ? (
        <Arrival>
          {texts.scheduledBetween
            .replace('{date}', day(selected.date))
            .replace('{time}', selected.timeLabel)
            .trim()}
        </Arrival>
      ) : null}
      <Seperator />
    </View>
  );
}

const day = (date?: string | null) => isolateLtr(formatWeekdayDate(date));

const vans: Partial<Record<string, keyof ReturnType<typeof useSlotTexts>>> = {
  WH: 'furnitureAndLargeItem',
  ST: 'sanitaryAndSmallItems',
  CR: 'smallItems',
};

function Provider({ shipment: { provider, isSupplier } }: Pick<ShipmentSlotsProps, 'shipment'>) {
  const texts = useSlotTexts();
  const van = vans[provider ?? ''];
  return (
    <VelmoraText variant="T13" mediumText>
      {isSupplier
        ? `${texts.deliveredByTitle} ${provider?.toLowerCase() ?? ''}`
        : van && texts[van]}
    </VelmoraText>
  );
}

const Arrival = ({ children }: { children: string }) => (
  <View style={styles.arrival}>
    <Icon name="delivery" size={18} />
    <VelmoraText variant="T13" flex>
      {children}
    </VelmoraText>
  </View>
);

const styles = StyleSheet.create({
  shipment: { gap: 10, paddingTop: 14 },
  picture: { width: 70, height: 70, marginEnd: 8, borderRadius: 4 },
  arrival: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});
