import { StyleSheet, View } from 'react-native';

import { ProductImageView, Icon, palette, Seperator, VelmoraText } from '#/components';
import { isolateLtr, formatWeekdayDate } from '#/core/format';
import { HorizontalScrollView } from '#/platform/list';

import { Calendar } from './Calendar';
import { type CartShipment, needsTimeSlot } from './slots';
import { useSlotTexts } from './texts';
import type { Shipments } from './useShipments';

export interface ShipmentSlotsProps extends Shipments {
  shipment: CartShipment;
  shipmentIndex: number;
  onSelectTime: (timeId: string) => void;
}

/** A shipment with its carrier, items and delivery slots. */
export function ShipmentSlots(props: ShipmentSlotsProps) {
  const { shipment, shipmentIndex, shipments } = props;
  const texts = useSlotTexts();
  const { items, showCalendar, selected } = shipment;
  const expectedDate = items?.[0]?.nextDeliveryDate;
  return (
    <View style={styles.shipment}>
      <VelmoraText variant="T14" bold>
        {texts.shipmentOf
          .replace('{number}', String(shipmentIndex + 1))
          .replace('{total}', String(shipments.length))}
      </VelmoraText>
      <Carrier shipment={shipment} />
      <VelmoraText variant="T12" color={needsTimeSlot(shipment) ? palette.error_2 : palette.grey_7}>
        {showCalendar || !expectedDate ? texts.letUsKnowWhenWeCan : texts.weWillSelectYou}
      </VelmoraText>
      <HorizontalScrollView>
        {items?.map(({ image }, index) => (
          <ProductImageView
            key={index}
            source={image ?? undefined}
            fit="cover"
            style={styles.image}
          />
        ))}
      </HorizontalScrollView>
      {showCalendar && <Calendar {...props} />}
      {!showCalendar && expectedDate && (
        <DeliveryInfo>{`${texts.expectedDeliveryAt} : ${formatDay(expectedDate)}`}</DeliveryInfo>
      )}
      {selected?.timeLabel ? (
        <DeliveryInfo>
          {texts.scheduledBetween
            .replace('{date}', formatDay(selected.date))
            .replace('{time}', selected.timeLabel)
            .trim()}
        </DeliveryInfo>
      ) : null}
      <Seperator />
    </View>
  );
}

const formatDay = (date?: string | null) => isolateLtr(formatWeekdayDate(date));

const carrierLabels: Partial<Record<string, keyof ReturnType<typeof useSlotTexts>>> = {
  WH: 'furnitureAndLargeItem',
  ST: 'sanitaryAndSmallItems',
  CR: 'smallItems',
};

function Carrier({ shipment: { provider, isSupplier } }: Pick<ShipmentSlotsProps, 'shipment'>) {
  const texts = useSlotTexts();
  const label = carrierLabels[provider ?? ''];
  return (
    <VelmoraText variant="T13" mediumText>
      {isSupplier
        ? `${texts.deliveredByTitle} ${provider?.toLowerCase() ?? ''}`
        : label && texts[label]}
    </VelmoraText>
  );
}

const DeliveryInfo = ({ children }: { children: string }) => (
  <View style={styles.deliveryInfo}>
    <Icon name="delivery" size={18} />
    <VelmoraText variant="T13" flex>
      {children}
    </VelmoraText>
  </View>
);

const styles = StyleSheet.create({
  shipment: { gap: 10, paddingTop: 14 },
  image: { width: 70, height: 70, marginEnd: 8, borderRadius: 4 },
  deliveryInfo: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});
