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
  /** Position among the order’s shipments, starting at 1. */
  position: number;
  count: number;
  currency?: string;
  isPickup: boolean;
}

const readyForPickup = { en: 'Ready for pickup on', ar: 'جاهز للاستلام في' };

/** A shipment with its carrier, delivery time and items. */
export function Shipment({ shipment, position, count, currency, isPickup }: ShipmentProps) {
  const texts = useConfirmationTexts();
  const language = useLanguage();
  const formatSize = useFormatCustomSize();
  const { shipmentNo, deliveryDate, timeSlot, items } = shipment;
  const day = formatDate(deliveryDate, 'monthDate', language);
  const deliveryTime = formatList([day, timeSlot && formatTimeSlot(timeSlot)]);
  return (
    <View style={styles.shipment}>
      <View style={styles.row}>
        <VelmoraText variant="T13" mediumText>
          {isolateLtr(`# ${shipmentNo}`)}
        </VelmoraText>
        {count > 1 && (
          <VelmoraText variant="T12">
            {texts.shipmentNumberlabel
              .replace('{current}', String(position))
              .replace('{total}', String(count))}
          </VelmoraText>
        )}
      </View>
      <View style={styles.steps}>
        {[0, 1, 2, 3].map((step) => (
          <View key={step} style={[styles.step, step === 0 && styles.reached]} />
        ))}
      </View>
      <View style={styles.row}>
        <VelmoraText variant="T13" bold flex>
          {isPickup ? '' : getShipmentLabel(shipment, texts)}
        </VelmoraText>
        {deliveryTime ? (
          <VelmoraText variant="T12" italic color="#20CB81">
            {`${isPickup ? readyForPickup[language] : texts.arrivedBy} ${deliveryTime}`}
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
            formatSize(item.customizationInfo),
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
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  steps: { flexDirection: 'row', gap: 6 },
  step: { flex: 1, height: 4, borderRadius: 2, backgroundColor: palette.grey_3 },
  reached: { backgroundColor: '#20CB81' },
});
