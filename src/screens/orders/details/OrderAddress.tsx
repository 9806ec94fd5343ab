import { StyleSheet, View } from 'react-native';

import { Icon, type IconName, palette, TextLink, VelmoraText } from '#/components';
import { joinAddress } from '#/core/address';
import { CLICK_AND_COLLECT, HOME_DELIVERY } from '#/core/constants/delivery';
import { openUrl } from '#/core/links';
import type { OrderRecord } from '#/core/records/orders';

import { useDetailTexts } from './texts';

/** Delivery address, pickup store or gift card buyer, depending on the shipping method. */
export function OrderAddress({ order }: { order: OrderRecord }) {
  const method = order.shippingInfo?.shippingFeeDetails?.shippingMethodInfo?.shippingMethod;
  switch (method?.toLowerCase()) {
    case HOME_DELIVERY:
      return <HomeAddress order={order} />;
    case 'click & collect':
    case CLICK_AND_COLLECT:
      return <StoreAddress order={order} />;
    case 'giftcard':
      return <GiftCardBuyer order={order} />;
    default:
      return null;
  }
}

function HomeAddress({ order }: { order: OrderRecord }) {
  const texts = useDetailTexts();
  const { flatNo, address1, companyInfo } = order.shippingInfo?.address ?? {};
  return (
    <View style={styles.block}>
      <HeaderWithIcon icon="location" label={texts.shippingAddress} />
      <UserInfoRow label={texts.nameLabel} value={order.fullName} bold />
      <UserInfoRow label={texts.addressMobile} value={joinAddress(flatNo, address1)} />
      <UserInfoRow label={texts.telephoneLabel} value={order.phone} />
      <UserInfoRow label={texts.alternatetelephoneMobile} value={order.alternatePhone} />
      {companyInfo?.isUsedBillingAddress && (
        <View style={styles.company}>
          <VelmoraText variant="T16" mediumText>
            {texts.companyInfoMobile}
          </VelmoraText>
          <UserInfoRow label={texts.companyName} value={companyInfo.companyName} />
          <UserInfoRow label={texts.trnNoLabel} value={companyInfo.TRN} />
        </View>
      )}
    </View>
  );
}

function StoreAddress({ order }: { order: OrderRecord }) {
  const texts = useDetailTexts();
  const { address, shippingFeeDetails } = order.shippingInfo ?? {};
  const store = shippingFeeDetails?.shippingMethodInfo;
  const storeAddress = joinAddress(address?.address1, address?.address2);
  const mapUrl = `https://www.google.com/maps?q=place_id:${encodeURIComponent(store?.storePlaceId ?? '')}`;
  return (
    <View style={styles.block}>
      <HeaderWithIcon icon="store" label={texts.pickupAddress} />
      <View style={styles.storeDetails}>
        <VelmoraText variant="T16" mediumText>
          {store?.storeName}
        </VelmoraText>
        <VelmoraText variant="T13">{storeAddress}</VelmoraText>
        <VelmoraText variant="T13">{store?.storeTiming?.trim()}</VelmoraText>
        {texts.locationMap ? (
          <TextLink label={texts.locationMap} variant="T13" onPress={() => openUrl(mapUrl)} />
        ) : null}
      </View>
      <HeaderWithIcon icon="account" label={texts.receiverInformation} />
      <UserInfoRow label={texts.name} value={order.fullName} bold />
      <UserInfoRow label={texts.mobile} value={order.phone} />
    </View>
  );
}

function GiftCardBuyer({ order }: { order: OrderRecord }) {
  const texts = useDetailTexts();
  return (
    <View style={styles.block}>
      <HeaderWithIcon label={texts.yourContact || 'Your Contact Details'} />
      <UserInfoRow label={texts.giftCardLabelName} value={order.fullName} bold />
      <UserInfoRow label={texts.giftCardLabelEmail} value={order.email} />
      <UserInfoRow label={texts.giftCardLabelMobile} value={order.phone} />
    </View>
  );
}

export const HeaderWithIcon = ({ icon, label }: { icon?: IconName; label: string }) => (
  <View style={styles.header}>
    {icon && <Icon name={icon} size={18} />}
    <VelmoraText variant="T16" mediumText color={palette.black_3} accessibilityRole="header">
      {label}
    </VelmoraText>
  </View>
);

interface UserInfoRowProps {
  label: string;
  value?: string;
  bold?: boolean;
}

export const UserInfoRow = ({ label, value, bold }: UserInfoRowProps) =>
  value ? (
    <View style={styles.row}>
      <VelmoraText variant="T11" style={styles.label}>
        {label}
      </VelmoraText>
      <VelmoraText variant="T13" bold={bold} flex>
        {value}
      </VelmoraText>
    </View>
  ) : null;

const styles = StyleSheet.create({
  block: { gap: 10, paddingVertical: 14, backgroundColor: palette.white },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: 16,
    padding: 10,
    borderRadius: 4,
    backgroundColor: palette.white_2,
  },
  row: { flexDirection: 'row', alignItems: 'baseline', marginHorizontal: 16 },
  label: { width: '25%', paddingEnd: 6 },
  storeDetails: { gap: 4, marginHorizontal: 16 },
  company: {
    gap: 8,
    marginHorizontal: 16,
    paddingVertical: 10,
    borderRadius: 4,
    backgroundColor: '#F5F5F7',
  },
});
