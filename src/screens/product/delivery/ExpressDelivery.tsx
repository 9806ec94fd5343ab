import { StyleSheet, View } from 'react-native';

import { Icon, palette, Touchable, useSecondsUntil, VelmoraText } from '#/components';
import { HtmlText } from '#/components/text/HtmlText';
import { PDP_EXPRESS_DELIVERY_MOBILE } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import {
  formatOrdinalDate,
  escapeHtml,
  isolateBidi,
  isolateLtr,
  parseDate,
  truncateString,
} from '#/core/format';
import type { DeliveryEstimate } from '#/core/records/catalogue';
import { useConfig, useTexts } from '#/core/settings';
import {
  chooseDeliveryLocation,
  useDeliveryLocation,
} from '#/screens/address/location/deliveryLocation';

import { useProductPage } from '../page';
import { SectionFrame } from '../SectionFrame';
import { PdpMessage, PdpMessageWrapper } from '../strips/PdpMessage';
import { formatDeliveryEstimate, deliveryEstimateTexts } from './deliveryEstimate';
import { useDeliveryEstimate } from './useDeliveryEstimate';

const defaults = {
  ...deliveryEstimateTexts,
  htmlDescription:
    '<div style="font-size:13px;line-height:18px">Order Today & get it Delivered by <b>${deliveryDate}</b></div>',
  deliverTo: '<div style="font-size:12px;line-height:16px">Deliver To <b>{address}</b></div>',
  extraNote: 'Note: Delivery may be delayed in some areas depending on the location',
};

const defaultConfig = { enableFlexiDelivery: false };

/** The delivery estimate for the customer’s location, or else the seller’s usual delivery date. */
export function ExpressDelivery() {
  const { product } = useProductPage();
  const texts = useTexts(SCREEN_NAME_PDP, PDP_EXPRESS_DELIVERY_MOBILE, defaults);
  const { enableFlexiDelivery } = useConfig(
    SCREEN_NAME_PDP,
    PDP_EXPRESS_DELIVERY_MOBILE,
    defaultConfig,
  );
  const location = useDeliveryLocation() ?? {};
  const estimate = useDeliveryEstimate(product, location);
  const { flexidelivery, supplierInfo } = product.coreFields ?? {};
  const usualDate = supplierInfo?.deliverySLA?.nextDeliveryDate;
  if (!product.inventoryStock?.inStock) return null;

  if (
    flexidelivery &&
    enableFlexiDelivery &&
    location.latitude &&
    location.longitude &&
    location.address1
  ) {
    return (
      <SectionFrame name={PDP_EXPRESS_DELIVERY_MOBILE}>
        <PdpMessageWrapper icon="delivery" style={styles.box}>
          <View style={styles.estimate}>{estimate && <EstimatedTime estimate={estimate} />}</View>
          <DeliverTo template={texts.deliverTo} address={location.address1} />
          <VelmoraText variant="T10" italic lineHeight="L12">
            {texts.extraNote}
          </VelmoraText>
        </PdpMessageWrapper>
      </SectionFrame>
    );
  }

  if (!usualDate) return null;
  const day = isolateLtr(formatOrdinalDate(usualDate));
  return (
    <SectionFrame name={PDP_EXPRESS_DELIVERY_MOBILE}>
      <PdpMessage
        icon="delivery"
        style={styles.box}
        htmlContent={texts.htmlDescription.replace('${deliveryDate}', day)}
        extraNote={texts.extraNote}
      />
    </SectionFrame>
  );
}

/** Counts down to the time until which the estimate is valid. */
function EstimatedTime({ estimate }: { estimate: DeliveryEstimate }) {
  const texts = useTexts(SCREEN_NAME_PDP, PDP_EXPRESS_DELIVERY_MOBILE, deliveryEstimateTexts);
  const secondsLeft = Math.max(0, useSecondsUntil(parseDate(estimate.orderWithin).getTime()));
  return <HtmlText html={formatDeliveryEstimate(estimate, texts, secondsLeft)} />;
}

function DeliverTo({ template, address }: { template: string; address: string }) {
  const shortened = isolateBidi(escapeHtml(truncateString({ inputString: address })));
  return (
    <Touchable
      label={template.replace(/<[^>]*>/g, '').replace('{address}', () => address)}
      onPress={chooseDeliveryLocation}
      hitSlop={8}
      style={styles.location}
    >
      <HtmlText html={template.replace('{address}', () => shortened)} />
      <Icon name="chevronDown" size={15} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: { backgroundColor: palette.light_blue_varient },
  // Reserves space while the estimate is loading.
  estimate: { minHeight: 16 },
  location: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
