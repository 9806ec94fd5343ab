import { StyleSheet, View } from 'react-native';

import {
  Icon,
  type IconName,
  palette,
  ProgressBar,
  Seperator,
  VelmoraBottomSheet,
  VelmoraText,
} from '#/components';
import { formatMoney, replaceVariables } from '#/core/format';
import type { CartOutput } from '#/core/records/cart';

import { shippingAmount } from './charges';
import { getSellerShipping, type SellerShippingInfo } from './sellerShipping';
import { useSummaryTexts } from './texts';

interface ShippingFeeSheetProps {
  cart: Partial<CartOutput>;
  visible: boolean;
  onClose: () => void;
}

/** The shipping charges of each seller, and the amount missing for the retailer’s free shipping. */
export function ShippingFeeSheet({ cart, visible, onClose }: ShippingFeeSheetProps) {
  const texts = useSummaryTexts();
  const currency = cart.countryInfo?.currency ?? '';
  const { others, own } = getSellerShipping(cart);
  return (
    <VelmoraBottomSheet
      visible={visible}
      header={texts.shippingHeader}
      heigtPercentage={0.9}
      closeOnPressBack
      closeOnDragDown
      onCloseHandler={onClose}
    >
      <View style={styles.content}>
        {others.map((seller) => (
          <View key={seller.sellerId} style={styles.seller}>
            <Seller seller={seller} currency={currency} />
            <Seperator />
          </View>
        ))}
        {own && (
          <>
            <Seller seller={own} currency={currency} />
            <FreeShippingProgress seller={own} currency={currency} />
            <Explanation seller={own} currency={currency} />
            <Seperator />
            <Line start={texts.totalLabel} end={formatMoney(currency, shippingAmount(cart))} bold />
          </>
        )}
      </View>
    </VelmoraBottomSheet>
  );
}

interface SellerProps {
  seller: SellerShippingInfo;
  currency: string;
}

function Seller({ seller, currency }: SellerProps) {
  const texts = useSummaryTexts();
  const { name, totalShippingCharge: charge, orderItems } = seller;
  const amount = charge > 0 ? formatMoney(currency, charge) : '';
  return (
    <View style={styles.lines}>
      <Line
        start={texts.shippedAndDelivered.replace('${sellerName}', () => name)}
        end={charge === 0 ? texts.freeLabel : amount}
        color={charge === 0 ? palette.green_4 : undefined}
      />
      {orderItems.map((item, index) => (
        <VelmoraText key={index} variant="xxxsmall" color={palette.grey_7}>
          {item}
        </VelmoraText>
      ))}
    </View>
  );
}

function FreeShippingProgress({ seller, currency }: SellerProps) {
  const texts = useSummaryTexts();
  const { freeShippingApplicableAbove: limit, orderTotal, totalShippingCharge } = seller;
  if (totalShippingCharge === 0) {
    return (
      <Progress progress={1} color={palette.green}>
        {texts.congratsLabel}
      </Progress>
    );
  }
  if (!(totalShippingCharge > 0) || orderTotal >= limit) return null;
  const message = replaceVariables(texts.howMuchAwayLabel, {
    howMuchAway: formatMoney('', limit - orderTotal),
    currency,
  });
  return (
    <Progress progress={orderTotal / limit} color={palette.grey}>
      {message}
    </Progress>
  );
}

const Progress = (props: { progress: number; color: string; children: string }) => (
  <View style={[styles.progress, { backgroundColor: props.color }]}>
    <View style={styles.progressText}>
      <Icon name="delivery" size={20} />
      <VelmoraText variant="T13" flex>
        {props.children}
      </VelmoraText>
    </View>
    <ProgressBar progress={props.progress} label={props.children} color={palette.green_4} />
  </View>
);

const explanations = {
  WH: { icon: 'delivery', header: 'largeItemHeaderLabel', footer: 'largeItemFooterLabel' },
  CR: { icon: 'parcel', header: 'smallItemsHeader', footer: 'smallItemFooterInfo' },
} as const;

function Explanation({ seller, currency }: SellerProps) {
  const texts = useSummaryTexts();
  const explanation = explanations[seller.deliveryMode as keyof typeof explanations];
  return (
    <>
      <VelmoraText variant="T15" mediumText>
        {texts.howShippingApplies}
      </VelmoraText>
      {explanation && (
        <ShippingInfoComponent
          icon={explanation.icon}
          headerInfo={texts[explanation.header]}
          additionalInfo={replaceVariables(texts.shippingInfoDescription, {
            currency,
            shippingFee: formatMoney(
              '',
              seller.totalShippingCharge || seller.shippingApplicableBelow,
            ),
            freeShippinhValueAbove: formatMoney('', seller.freeShippingApplicableAbove),
          })}
          footerInfo={texts[explanation.footer]}
        />
      )}
    </>
  );
}

interface ShippingInfoProps {
  icon: IconName;
  headerInfo: string;
  additionalInfo: string;
  footerInfo: string;
}

const ShippingInfoComponent = (props: ShippingInfoProps) => (
  <View style={styles.explanation}>
    <View style={styles.icon}>
      <Icon name={props.icon} size={34} />
    </View>
    <View style={styles.text}>
      {props.headerInfo ? (
        <VelmoraText variant="T16" mediumText>
          {props.headerInfo}
        </VelmoraText>
      ) : null}
      {props.additionalInfo ? (
        <VelmoraText variant="T12" mediumText>
          {props.additionalInfo}
        </VelmoraText>
      ) : null}
      {props.footerInfo ? <VelmoraText variant="T12">{props.footerInfo}</VelmoraText> : null}
    </View>
  </View>
);

const Line = (props: { start: string; end: string; bold?: boolean; color?: string }) => (
  <View style={styles.line}>
    <VelmoraText variant="xxsmall" mediumText={!props.bold} bold={props.bold} flex>
      {props.start}
    </VelmoraText>
    <VelmoraText variant="xxsmall" mediumText={!props.bold} bold={props.bold} color={props.color}>
      {props.end}
    </VelmoraText>
  </View>
);

const styles = StyleSheet.create({
  content: { gap: 14, paddingVertical: 14 },
  seller: { gap: 14 },
  lines: { gap: 4 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  progress: { gap: 10, padding: 12, borderRadius: 6 },
  progressText: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  explanation: { flexDirection: 'row', gap: 12 },
  icon: {
    width: 64,
    height: 64,
    borderRadius: 6,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.grey_11,
  },
  text: { flex: 1, gap: 4 },
});
