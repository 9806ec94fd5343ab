import { StyleSheet, View } from 'react-native';

import { DescriptionWithIcon, Icon, palette, VelmoraText } from '#/components';
import { ORDER_RESOLUTION, PDP_EXPRESS_DELIVERY_MOBILE } from '#/core/constants/componentKeys';
import { DEFAULT_SELLER } from '#/core/constants/limits';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { isolateBidi, formatLongDate } from '#/core/format';
import type { CartItem } from '#/core/records/cart';
import { useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { LinePrice, SavingsLabel } from './LinePrice';
import type { CartRow } from './rows';
import { useLineConfig, useLineTexts } from './settings';
import { useFormatCustomSize } from './customSize';

interface RowProps {
  row: CartRow;
}

interface LineProps {
  line: CartItem;
}

export function LineDetails({ row, isSummary = false }: RowProps & { isSummary?: boolean }) {
  const { line, type } = row;
  const { item_code, quantity } = useLineTexts();
  const { cartItemNoOfLines } = useLineConfig();
  return (
    <View style={styles.details}>
      <VelmoraText variant="T14" lineHeight="L18" numberOfLines={cartItemNoOfLines}>
        {line.product?.name}
      </VelmoraText>
      {!isSummary && (
        <VelmoraText variant="T11" color={palette.grey_7}>
          {`${item_code} ${line.sku}`.trim()}
        </VelmoraText>
      )}
      <Size line={line} />
      <Messages line={line} />
      {type !== 'freebie' && <Seller line={line} />}
      <DeliveryPromise line={line} />
      <SavingsLabel row={row} />
      {isSummary && <VelmoraText variant="T12">{`${quantity} ${line.qty}`.trim()}</VelmoraText>}
      <LinePrice row={row} />
      <ReturnNote line={line} />
    </View>
  );
}

function Size({ line }: LineProps) {
  const text = useFormatCustomSize()(line.product?.customizedOptions);
  if (!text) return null;
  return <VelmoraText variant="T12">{text}</VelmoraText>;
}

function Messages({ line }: LineProps) {
  const { enableExtraMessageV2 } = useLineConfig();
  const messages = line.product?.coreFields?.msg?.filter(({ d }) => d) ?? [];
  if (!enableExtraMessageV2 || messages.length === 0) return null;
  return (
    <View style={styles.messages}>
      {messages.map(({ d, bg, br }, index) => (
        <View key={index} style={[styles.message, { borderColor: br || palette.black }]}>
          <VelmoraText variant="T11" color={bg || palette.black}>
            {d}
          </VelmoraText>
        </View>
      ))}
    </View>
  );
}

const getSupplier = (line: CartItem) => line.product?.coreFields?.supplierInfo;

const useSeller = (line: CartItem) =>
  useAppSelector(({ cart }) =>
    cart.cartData.cartMeta?.sellers?.find(({ sellerId }) => sellerId === getSupplier(line)?.code),
  );

function Seller({ line }: LineProps) {
  const { soldBy } = useLineTexts();
  const name = useSeller(line)?.sellerInfo?.name;
  if (!name) return null;
  return (
    <VelmoraText variant="T12">
      {`${soldBy || 'Sold By:'} `}
      <VelmoraText variant="T12" mediumText>
        {name}
      </VelmoraText>
    </VelmoraText>
  );
}

const deliveryTexts = {
  expressDeliveryLabel: 'Order Today and get Delivered within {date}',
};
const deliveryConfig = { enableExpressDelivery: false };

function DeliveryPromise({ line }: LineProps) {
  const component = [SCREEN_NAME_PDP, PDP_EXPRESS_DELIVERY_MOBILE] as const;
  const { expressDeliveryLabel } = useTexts(...component, deliveryTexts);
  const { enableExpressDelivery } = useConfig(...component, deliveryConfig);
  const date = formatLongDate(getSupplier(line)?.deliverySLA?.nextDeliveryDate);
  if (!date || !enableExpressDelivery) return null;
  return (
    <VelmoraText variant="T12">{expressDeliveryLabel.replace('{date}', () => date)}</VelmoraText>
  );
}

const returnTexts = {
  orderResolutionMessageVL: 'This item cannot be returned',
  orderResolutionMessageOthers: 'This item cannot be canceled, exchanged or returned',
};

function ReturnNote({ line }: LineProps) {
  const texts = useTexts(SCREEN_NAME_PDP, ORDER_RESOLUTION, returnTexts);
  const { showReturnMessage } = useLineConfig();
  if (!showReturnMessage || line.product?.coreFields?.is_returnable) return null;
  const isSoldByUs = getSupplier(line)?.code === DEFAULT_SELLER;
  return (
    <DescriptionWithIcon
      icon={<Icon name="info" size={14} color={palette.grey_7} />}
      descriptionText={
        isSoldByUs ? texts.orderResolutionMessageVL : texts.orderResolutionMessageOthers
      }
    />
  );
}

export function DeliveryWarning({ line, isSummary }: LineProps & { isSummary?: boolean }) {
  const { deliveryNotAllowedLabel, deliveryNotAllowed } = useLineTexts();
  const text = isSummary ? deliveryNotAllowed : deliveryNotAllowedLabel;
  const { showAddressWarning } = useLineConfig();
  const address = useAppSelector(({ cart }) => cart.cartData.shippingAddress?.address1 ?? '');
  if (useSeller(line)?.shippingAllowed !== false || !showAddressWarning) return null;
  return (
    <View style={styles.warning}>
      <Icon name="warning" size={16} color={palette.error_2} />
      <VelmoraText variant="T12" mediumText flex color={palette.error_2}>
        {text.replace('{address}', () => isolateBidi(address))}
      </VelmoraText>
    </View>
  );
}

const styles = StyleSheet.create({
  details: { flex: 1, minWidth: 100, gap: 4 },
  messages: { alignItems: 'flex-start', gap: 3 },
  message: { paddingHorizontal: 6, paddingVertical: 2, borderWidth: 1, borderRadius: 3 },
  warning: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
