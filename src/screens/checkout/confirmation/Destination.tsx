import type { ComponentType } from 'react';

import { VelmoraText } from '#/components';
import { CLICK_AND_COLLECT, GIFT_CARD, HOME_DELIVERY } from '#/core/constants/delivery';
import type { OrderDetails } from '#/core/records/orders';
import { formatFullName, formatStreetAddress } from '#/screens/address/card/AddressRows';

import { Card, CardRow } from './Card';
import { useConfirmationTexts } from './texts';

interface OrderProps {
  order: OrderDetails;
}

/** Delivery address, pickup store or gift card buyer, depending on the shipping method. */
export function Destination({ order }: OrderProps) {
  const Details = destinations[order.shippingMethod ?? ''];
  return Details ? <Details order={order} /> : null;
}

const destinations: Record<string, ComponentType<OrderProps>> = {
  [HOME_DELIVERY]: HomeAddress,
  [CLICK_AND_COLLECT]: Pickup,
  [GIFT_CARD]: GiftCardBuyer,
};

function HomeAddress({ order }: OrderProps) {
  const texts = useConfirmationTexts();
  const address = order.shippingDetails?.[0] ?? {};
  return (
    <Card icon="location" title={texts.shippingAddress}>
      <Name firstName={address.fname} lastName={address.lname} />
      <CardRow label={texts.addressMobile} value={formatStreetAddress(address)} />
      <CardRow label={texts.telephoneMobile} value={address.telephone} />
      <CardRow label={texts.alternateTelephoneMobile} value={address.alternatePhone} />
    </Card>
  );
}

/** For click & collect, the address is the store’s and the name is the receiver’s. */
function Pickup({ order }: OrderProps) {
  const texts = useConfirmationTexts();
  const { fname, lname, telephone, address1, address2 } = order.shippingDetails?.[0] ?? {};
  return (
    <>
      <Card icon="store" title={texts.pickupAddress}>
        <VelmoraText variant="T14" mediumText>
          {address1}
        </VelmoraText>
        <VelmoraText variant="T13">{address2}</VelmoraText>
      </Card>
      <Card icon="account" title={texts.receiverInformation}>
        <CardRow label={texts.name} value={formatFullName({ firstName: fname, lastName: lname })} />
        <CardRow label={texts.mobile} value={telephone} />
      </Card>
    </>
  );
}

function GiftCardBuyer({ order }: OrderProps) {
  const texts = useConfirmationTexts();
  const { firstName, lastName, email, mobileNumber } = order.giftCardInfo?.buyerInfo ?? {};
  return (
    <Card icon="account" title={texts.contactDetails}>
      <Name firstName={firstName} lastName={lastName} />
      <VelmoraText variant="T13">{email}</VelmoraText>
      <VelmoraText variant="T13">{mobileNumber}</VelmoraText>
    </Card>
  );
}

const Name = (person: Parameters<typeof formatFullName>[0]) => (
  <VelmoraText variant="T14" mediumText>
    {formatFullName(person)}
  </VelmoraText>
);
