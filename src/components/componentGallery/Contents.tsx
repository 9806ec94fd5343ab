import { useState } from 'react';

import {
  LineItem,
  Header,
  OrdersHeader,
  RangeSlider,
  Seperator,
  PriceBreakdown,
  Text,
  TextVariants,
  VelmoraHeader,
  VelmoraText,
} from '..';
import { Section } from './Section';

export const Headers = () => (
  <>
    <Header label="Payment" subLabel="Secure checkout" />
    <Seperator />
    <OrdersHeader mainTitle="My orders" description="Everything you bought from us" footer="2026" />
    <Seperator />
    <VelmoraHeader
      type="profile_header"
      showBackButton
      header="Profile"
      description="Your details"
    />
    <VelmoraHeader showBackButton>
      <VelmoraText variant="T14">Free content / محتوى حر</VelmoraText>
    </VelmoraHeader>
  </>
);

export const Texts = () => (
  <Section title="Text">
    {(['XL', 'L', 'M', 'Base', 'S', 'XXS', 'XXXS', 'T10'] as const).map((name) => (
      <VelmoraText key={name} variant={TextVariants[name]}>
        {name} Sofa corner أريكة زاوية
      </VelmoraText>
    ))}
    <VelmoraText variant="T16" bold>
      Bold عريض
    </VelmoraText>
    <VelmoraText variant="T16" mediumText>
      Medium متوسط
    </VelmoraText>
    <VelmoraText variant="T16" semiBold>
      Semi-bold
    </VelmoraText>
    <VelmoraText variant="T16" light>
      Light خفيف
    </VelmoraText>
    <VelmoraText variant="T16" strike>
      1,299
    </VelmoraText>
    <Text h3>Legacy text</Text>
  </Section>
);

export function ProductComponents() {
  const [priceRange, setPriceRange] = useState<[number, number]>([200, 3500]);
  return (
    <Section title="Products and prices">
      <LineItem
        image="/media/products/armchair-mustard-front.webp"
        name="Horizon Framed Print, Dunes"
        details={['Qty - 2', 'Item code 51010']}
        price="AED 258"
      />
      <PriceBreakdown
        title="Order summary"
        rows={[
          { label: 'Subtotal', value: 'AED 258' },
          { label: 'Gift card', value: '- AED 100', isRedeemed: true },
        ]}
        total={{ label: 'Total', value: 'AED 158' }}
        note="VAT included"
      />
      <RangeSlider
        min={0}
        max={5000}
        values={priceRange}
        width={300}
        labels={['Lowest price', 'Highest price']}
        format={(value) => `AED ${value}`}
        onChange={setPriceRange}
      />
    </Section>
  );
}
