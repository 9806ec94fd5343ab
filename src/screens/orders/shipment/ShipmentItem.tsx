import { StyleSheet, View } from 'react-native';

import { LineItem, Icon, palette, TextLink, VelmoraText } from '#/components';
import { CANCEL_ITEM_SCREEN, SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { formatEnglishDate, formatMoney } from '#/core/format';
import { prependHttpsIfNotExists } from '#/core/links';
import { getUnitPrice } from '#/core/orders';
import type { OrderedGiftCard, OrderLine, ShipmentRecord } from '#/core/records/orders';
import { push } from '#/core/routes';
import { type ByCountry, useConfig } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { useFormatCustomSize } from '#/screens/cart/lines/customSize';

import { useOrderConfig, useOrderTexts } from '../texts';
import { ReturnAction } from './ReturnAction';
import { type ShipmentStatusKey, statusChecker } from './status';

interface ShipmentItemProps {
  line: OrderLine;
  shipment: ShipmentRecord;
  orderReference: string;
  currency?: string;
  /** Set for gift card orders. */
  giftCard?: OrderedGiftCard;
}

export function ShipmentItem(props: ShipmentItemProps) {
  const { line, currency, giftCard } = props;
  const openProduct = () => push('PDP', { productId: line.sku });
  return (
    <View style={styles.item}>
      {giftCard ? (
        <GiftCard card={giftCard} onPress={openProduct} />
      ) : (
        <Product line={line} currency={currency} onPress={openProduct} />
      )}
      <Cancellation {...props} />
      <ReturnAction line={line} orderReference={props.orderReference} />
      <InstallationFee line={line} currency={currency} />
    </View>
  );
}

interface PressableProps {
  onPress: () => void;
}

function Product({
  line,
  currency,
  onPress,
}: Pick<ShipmentItemProps, 'line' | 'currency'> & PressableProps) {
  const texts = useOrderTexts();
  const formatSize = useFormatCustomSize();
  const { image, name, sku, qtyOrdered } = line;
  const price = getUnitPrice(line.specialPrice, line.customizationInfo);
  return (
    <LineItem
      image={image}
      size={99}
      name={name && `${texts.name} ${name}`}
      details={[
        sku && `${texts.t_itemCode} ${sku}`,
        formatSize(line.customizationInfo),
        !!qtyOrdered && `${texts.qty}: ${qtyOrdered}`,
      ]}
      price={price ? formatMoney(currency, price) : undefined}
      onPress={onPress}
    />
  );
}

const noteKeys: Partial<Record<ShipmentStatusKey, keyof ReturnType<typeof useOrderTexts>>> = {
  canceled: 'itemcancelledLabel',
  cancelpending: 'requestedForCancellationLabel',
  cancelrejected: 'cancelrejectedLabel',
};
const cancellationConfig = {
  mobilaAppCancellationFlags: { ae: true } as ByCountry<boolean>,
};

function Cancellation({ line, shipment, orderReference }: ShipmentItemProps) {
  const texts = useOrderTexts();
  const { cancelStatuses } = useOrderConfig();
  const { mobilaAppCancellationFlags: isEnabled } = useConfig(
    SCREEN_NAME_MY_ACCOUNT,
    CANCEL_ITEM_SCREEN,
    cancellationConfig,
  );
  const country = useAppSelector((state) => state.auth.country);
  const { status } = statusChecker(line.status);
  const note = noteKeys[status];
  if (!isEnabled[country] || !cancelStatuses.includes(status)) return null;
  const { shipmentNo, lsReference } = shipment;
  const item = { sku: line.sku, orderNo: orderReference, lsReference, shipmentNo };
  return (
    <View style={styles.cancellation}>
      {note && (
        <VelmoraText variant="T12" italic color={palette.red} style={styles.note}>
          {texts[note]}
        </VelmoraText>
      )}
      <TextLink
        label={texts.viewDetails}
        color="#0F6FB4"
        onPress={() => push('ITEM CANCELLATION', { ...item, showIndividually: true })}
      />
    </View>
  );
}

function GiftCard({ card, onPress }: { card: OrderedGiftCard } & PressableProps) {
  const texts = useOrderTexts();
  const { recipientInfo: recipient, productImage, productName, giftCardName } = card;
  const rows = [
    [texts.to, recipient?.name],
    [texts.email, recipient?.email],
    [texts.mobileNo, recipient?.mobile],
    [texts.message, recipient?.note],
    [texts.template, giftCardName],
    [texts.scheduledOn, formatEnglishDate(recipient?.deliveryDateTime, 'MMMM D, YYYY')],
  ];
  return (
    <LineItem
      image={productImage && prependHttpsIfNotExists(productImage)}
      size={99}
      name={productName}
      details={[
        texts.recipientDetails,
        ...rows.map(([label, value]) => value && `${label}: ${value}`),
      ]}
      onPress={onPress}
    />
  );
}

function InstallationFee({ line, currency }: Pick<ShipmentItemProps, 'line' | 'currency'>) {
  const { installationFeelabel } = useOrderTexts();
  const { enableInsallation } = useOrderConfig();
  const country = useAppSelector((state) => state.auth.country);
  if (!line.installationInfo || !enableInsallation[country]) return null;
  return (
    <View style={styles.fee}>
      <Icon name="tools" size={16} />
      <VelmoraText variant="T12">
        {`${installationFeelabel} `}
        <VelmoraText variant="T12" bold>
          {`${currency ?? ''} ${line.installationInfo}`}
        </VelmoraText>
      </VelmoraText>
    </View>
  );
}

const styles = StyleSheet.create({
  item: { gap: 8 },
  cancellation: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  note: { flexShrink: 1 },
  fee: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 10,
    backgroundColor: palette.white_2,
  },
});
