import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, type IconName, palette, VelmoraText } from '#/components';
import type { OrderDetails } from '#/core/records/orders';
import { placeOf } from '#/screens/address/card/AddressRows';

import { paymentText } from './rules';
import { useConfirmationTexts } from './texts';

interface OrderProps {
  order: OrderDetails;
}

/** Where the order goes, or where it is collected. */
export function Destination({ order }: OrderProps) {
  const texts = useConfirmationTexts();
  const address = order.shippingDetails?.[0];
  if (!address) return null;
  const isPickup = order.shippingMethod === 'clickandcollect';
  const rows = [
    [texts.addressMobile, placeOf(address)],
    [texts.telephoneMobile, address.telephone],
    [texts.alternateTelephoneMobile, address.alternatePhone],
  ];
  return (
    <Card
      icon={isPickup ? 'store' : 'location'}
      title={isPickup ? texts.pickupAddress : texts.shippingAddress}
    >
      <VelmoraText variant="T14" mediumText>
        {[address.fname, address.lname].filter(Boolean).join(' ')}
      </VelmoraText>
      {rows.map(([label, value]) =>
        value ? <VelmoraText key={label} variant="T13">{`${label}: ${value}`}</VelmoraText> : null,
      )}
    </Card>
  );
}

export function Payment({ order }: OrderProps) {
  const texts = useConfirmationTexts();
  if (!order.gateway) return null;
  return (
    <Card icon="card" title={texts.paymentMethod}>
      <VelmoraText variant="T13">{paymentText(order, texts.walletLabel)}</VelmoraText>
    </Card>
  );
}

/** Who is billed, where that is a company. */
export function Company({ order }: OrderProps) {
  const texts = useConfirmationTexts();
  const company = order.shippingDetails?.[0]?.companyInfo;
  if (!company?.isUsedBillingAddress) return null;
  return (
    <Card icon="work" title={texts.companyInfo}>
      <VelmoraText variant="T13">{`${texts.companyName}: ${company.companyName ?? ''}`}</VelmoraText>
      <VelmoraText variant="T13">{`${texts.trnNo}: ${company.TRN ?? ''}`}</VelmoraText>
    </Card>
  );
}

interface CardProps {
  icon: IconName;
  title: string;
  children: ReactNode;
}

const Card = ({ icon, title, children }: CardProps) => (
  <View style={styles.card}>
    <View style={styles.heading}>
      <Icon name={icon} size={18} />
      <VelmoraText variant="T15" mediumText accessibilityRole="header">
        {title}
      </VelmoraText>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: { gap: 10, marginTop: 10, padding: 16, backgroundColor: palette.white },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});
