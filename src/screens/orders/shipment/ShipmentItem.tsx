import { StyleSheet, View } from 'react-native';

import { DescriptionWithIcon, GoodsLine, Icon, palette, VelmoraText } from '#/components';
import { ORDER_RESOLUTION } from '#/core/constants/componentKeys';
import {
  CANCEL_ITEM_SCREEN,
  SCREEN_NAME_MY_ACCOUNT,
  SCREEN_NAME_PDP,
} from '#/core/constants/screens';
import { money } from '#/core/format';
import { prependHttpsIfNotExists } from '#/core/links';
import { piecePrice } from '#/core/orders';
import type { OrderedGiftCard, OrderLine } from '#/core/records/orders';
import { push } from '#/core/routes';
import { type ByCountry, useSwitches, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { useOrderSwitches, useOrderTexts } from '../texts';
import { type ShipmentStatusKey, statusChecker } from './status';

interface ShipmentItemProps {
  line: OrderLine;
  currency?: string;
  /** Given in an order of gift cards. */
  giftCard?: OrderedGiftCard;
}

export function ShipmentItem({ line, currency, giftCard }: ShipmentItemProps) {
  const openProduct = () => push('PDP', { productId: line.sku });
  return (
    <View style={styles.item}>
      {giftCard ? (
        <GiftCard card={giftCard} onPress={openProduct} />
      ) : (
        <Product line={line} currency={currency} onPress={openProduct} />
      )}
      <NoReturnNote line={line} />
      <InstallationFee line={line} currency={currency} />
    </View>
  );
}

interface Pressable {
  onPress: () => void;
}

function Product({
  line,
  currency,
  onPress,
}: Pick<ShipmentItemProps, 'line' | 'currency'> & Pressable) {
  const texts = useOrderTexts();
  const { image, name, sku, qtyOrdered } = line;
  const price = piecePrice(line.specialPrice, line.customizationInfo);
  return (
    <GoodsLine
      picture={image}
      size={99}
      name={name && `${texts.name} ${name}`}
      details={[sku && `${texts.t_itemCode} ${sku}`, !!qtyOrdered && `${texts.qty}: ${qtyOrdered}`]}
      price={price ? money(currency, price) : undefined}
      onPress={onPress}
    >
      <CancellationNote line={line} />
    </GoodsLine>
  );
}

const notes: Partial<Record<ShipmentStatusKey, keyof ReturnType<typeof useOrderTexts>>> = {
  canceled: 'itemcancelledLabel',
  cancelpending: 'requestedForCancellationLabel',
  cancelrejected: 'cancelrejectedLabel',
};
const cancelSwitches = {
  mobilaAppCancellationFlags: { ae: true } as ByCountry<boolean>,
};

function CancellationNote({ line }: { line: OrderLine }) {
  const texts = useOrderTexts();
  const { cancelStatuses } = useOrderSwitches();
  const { mobilaAppCancellationFlags: isOn } = useSwitches(
    SCREEN_NAME_MY_ACCOUNT,
    CANCEL_ITEM_SCREEN,
    cancelSwitches,
  );
  const country = useAppSelector((state) => state.auth.country);
  const { status } = statusChecker(line.status);
  const note = notes[status];
  if (!note || !isOn[country] || !cancelStatuses.includes(status)) return null;
  return (
    <VelmoraText variant="T12" italic color={palette.red}>
      {texts[note]}
    </VelmoraText>
  );
}

function GiftCard({ card, onPress }: { card: OrderedGiftCard } & Pressable) {
  const texts = useOrderTexts();
  const { recipientInfo: recipient, productImage, productName, giftCardName } = card;
  const rows = [
    [texts.to, recipient?.name],
    [texts.email, recipient?.email],
    [texts.mobileNo, recipient?.mobile],
    [texts.message, recipient?.note],
    [texts.template, giftCardName],
  ];
  return (
    <GoodsLine
      picture={productImage && prependHttpsIfNotExists(productImage)}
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

const returnTexts = { ordersListDescription: 'This item cannot be returned or exchanged' };
const returnSwitches = { showNonReturnInOrdersList: true };

function NoReturnNote({ line }: { line: OrderLine }) {
  const { ordersListDescription } = useTexts(SCREEN_NAME_PDP, ORDER_RESOLUTION, returnTexts);
  const { showNonReturnInOrdersList } = useSwitches(
    SCREEN_NAME_PDP,
    ORDER_RESOLUTION,
    returnSwitches,
  );
  if (line.isReturnable || !showNonReturnInOrdersList) return null;
  return (
    <DescriptionWithIcon
      icon={<Icon name="info" size={14} />}
      descriptionText={ordersListDescription || returnTexts.ordersListDescription}
    />
  );
}

function InstallationFee({ line, currency }: Pick<ShipmentItemProps, 'line' | 'currency'>) {
  const { installationFeelabel } = useOrderTexts();
  const { enableInsallation } = useOrderSwitches();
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
  fee: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 10,
    backgroundColor: palette.white_2,
  },
});
