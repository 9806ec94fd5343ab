import { StyleSheet, View } from 'react-native';

import { LineItem, palette, Seperator, useLanguage, VelmoraText } from '#/components';
import { formatDate, isolateLtr, formatList, formatMoney } from '#/core/format';
import { getUnitPrice, formatTimeSlot } from '#/core/orders';
import type { PlacedShipment } from '#/core/records/orders';
import { useFormatCustomSize } from '#/screens/cart/lines/customSize';

import { getShipmentLabel } from './rules';
import { useConfirmationTexts } from './texts';

interface ShipmentProps {
  shipment: PlacedShipment;
  /** Its place among the order's shipments, from 1. */
  place: number;
  count: number;
  currency?: string;
  /** The shopper fetches it from a store. */
  isPickup: boolean;
}

const collected = { en: 'Ready for pickup on', ar: 'جاهز للاستلام في' };

/** A part of the order that travels by itself: who brings what, and when. */
export function Shipment({ shipment, place, count, currency, isPickup }: ShipmentProps) {
  const texts = useConfirmationTexts();
  const language = useLanguage();
  const sizeOf = useFormatCustomSize();
  const { shipmentNo, deliveryDate, timeSlot, items } = shipment;
  const day = formatDate(deliveryDate, 'monthDate', language);
  const arrival = formatList([day, timeSlot && formatTimeSlot(timeSlot)]);
  return (
    <View style={styles.shipment}>
      <View style={styles.apart}>
        <VelmoraText variant="T13" mediumText>
          {isolateLtr(`# ${shipmentNo}`)}
        </VelmoraText>
        {count > 1 && (
          <VelmoraText variant="T12">
            {texts.shipmentNumberlabel
              .replace('{current}', String(place))
              .replace('{total}', String(count))}
          </VelmoraText>
        )}
      </View>
      <View style={styles.steps}>
        {[0, 1, 2, 3].map((step) => (
          <View key={step} style={[styles.step, step === 0 && styles.reached]} />
        ))}
      </View>
      <View style={styles.apart}>
        <VelmoraText variant="T13" bold flex>
          {isPickup ? '' : getShipmentLabel(shipment, texts)}
        </VelmoraText>
        {arrival ? (
          <VelmoraText variant="T12" italic color="#20CB81">
            {`${isPickup ? collected[language] : texts.arrivedBy} ${arrival}`}
          </VelmoraText>
        ) : null}
      </View>
      {items?.map((item, index) => (
        <LineItem
          key={item.id ?? index}
          image={item.image}
          name={item.name}
          details={[
            `${texts.qty} - ${item.qty}`,
            `${texts.sku} - ${item.sku}`,
            sizeOf(item.customizationInfo),
          ]}
          price={formatMoney(currency, getUnitPrice(item.nowPrice, item.customizationInfo))}
        />
      ))}
      <Seperator />
    </View>
  );
}

const styles = StyleSheet.create({
  shipment: { gap: 10 },
  apart: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  steps: { flexDirection: 'row', gap: 6 },
  step: { flex: 1, height: 4, borderRadius: 2, backgroundColor: palette.grey_3 },
  reached: { backgroundColor: '#20CB81' },
});
