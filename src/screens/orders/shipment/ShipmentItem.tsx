import { StyleSheet, View } from 'react-native';

import { DescriptionWithIcon, Icon, palette, Touchable, VelmoraText } from '#/components';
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
import { Image } from '#/platform/image';

import { useOrderSwitches, useOrderTexts } from '../texts';
import { type ShipmentStatusKey, statusChecker } from './status';

interface ShipmentItemProps {
  line: OrderLine;
  currency?: string;
  /** Given in an order of gift cards. */
  giftCard?: OrderedGiftCard;
}

export function ShipmentItem({ line, currency, giftCard }: ShipmentItemProps) {
  const { sku, name } = line;
  return (
    <View style={styles.item}>
      <Touchable
        label={giftCard?.productName ?? name ?? ''}
        onPress={() => push('PDP', { productId: sku })}
        style={styles.line}
      >
        {giftCard ? <GiftCard card={giftCard} /> : <Product line={line} currency={currency} />}
      </Touchable>
      <NoReturnNote line={line} />
      <InstallationFee line={line} currency={currency} />
    </View>
  );
}

function Product({ line, currency }: Pick<ShipmentItemProps, 'line' | 'currency'>) {
  const texts = useOrderTexts();
  const { image, name, sku, qtyOrdered } = line;
  const price = piecePrice(line.specialPrice, line.customizationInfo);
  return (
    <>
      <Image source={image} fit="contain" style={styles.picture} />
      <View style={styles.words}>
        {name ? (
          // Apart: an English name in an Arabic line would be cut off at its beginning.
          <View style={styles.name}>
            <VelmoraText variant="T13">{`${texts.name} `}</VelmoraText>
            <VelmoraText variant="T13" numberOfLines={1} style={styles.shrinking}>
              {name}
            </VelmoraText>
          </View>
        ) : null}
        {sku ? <VelmoraText variant="T12">{`${texts.t_itemCode} ${sku}`}</VelmoraText> : null}
        {qtyOrdered ? (
          <VelmoraText variant="T12">{`${texts.qty}: ${qtyOrdered}`}</VelmoraText>
        ) : null}
        {price ? (
          <VelmoraText variant="T13" mediumText>
            {money(currency, price)}
          </VelmoraText>
        ) : null}
        <CancellationNote line={line} />
      </View>
    </>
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

function GiftCard({ card }: { card: OrderedGiftCard }) {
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
    <>
      <Image
        source={productImage && prependHttpsIfNotExists(productImage)}
        fit="contain"
        style={styles.picture}
      />
      <View style={styles.words}>
        <VelmoraText variant="T14" mediumText>
          {productName}
        </VelmoraText>
        <VelmoraText variant="T13" mediumText>
          {texts.recipientDetails}
        </VelmoraText>
        {rows.map(([label, value]) =>
          value ? (
            <VelmoraText key={label} variant="T12">{`${label}: ${value}`}</VelmoraText>
          ) : null,
        )}
      </View>
    </>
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
  line: { flexDirection: 'row', gap: 12 },
  picture: { width: 99, height: 99 },
  words: { flex: 1, gap: 4 },
  name: { flexDirection: 'row' },
  shrinking: { flexShrink: 1 },
  fee: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 10,
    backgroundColor: palette.white_2,
  },
});
