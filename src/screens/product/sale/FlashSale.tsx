import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { OriginalPrice, palette, VelmoraText } from '#/components';
import { SALE_WIDGET_PDP } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { getDiscountPercent, createPrice, replaceVariables } from '#/core/format';
import { useTexts } from '#/core/settings';

import { OutOfStockLabel, useIsOutOfStock } from '../buy/OutOfStockLabel';
import { lazyOnIdle } from '../lazyOnIdle';
import { useProductPage } from '../page';
import { SaleCountDown } from './SaleCountDown';

const HtmlText = lazyOnIdle(() =>
  import('#/components/text/HtmlText').then((file) => file.HtmlText),
);

const defaults = {
  priceLabel: 'Price',
  specialPriceLabel: 'Special Price',
  todaysDealLabel: 'Today’s Deal',
  discountDescription: 'Today’s Discount {currency} {discountAmount} ({discountPercentage}% off)',
  availableQtyLabel:
    '<div style="font-size:13px;line-height:18px;color:#333333">Remaining <b>{salableQty} Qty</b> available on <b><i>FLASH SALE</i></b></div>',
};

/** The original price, the offer price and today’s deal. */
export function FlashSale() {
  const texts = useTexts(SCREEN_NAME_PDP, SALE_WIDGET_PDP, defaults);
  const { selectedPrice: deal, defaultPrice: original } = useProductPage().product;
  const { specialPrice, salableQty, offerPeriod, currency } = deal ?? {};
  const isSoldOut = useIsOutOfStock();
  const offerPrice = Number(deal?.offerPriceDisplay);

  /** Empty if there’s no original price to compare with. */
  function formatDiscount(now: number) {
    const price = createPrice(now, original?.specialPrice ?? 0);
    if (!(price.saving > 0)) return '';
    return replaceVariables(texts.discountDescription, {
      currency,
      discountAmount: price.saving,
      discountPercentage: getDiscountPercent(price, 'up'),
    });
  }

  return (
    <View style={styles.sale}>
      <Row label={texts.priceLabel}>
        <OriginalPrice variant="T14" color={palette.grey_4}>
          {formatRawPrice(original?.currency, original?.specialPrice)}
        </OriginalPrice>
      </Row>
      {offerPrice ? (
        <Row label={texts.specialPriceLabel}>
          <VelmoraText variant="T14" mediumText>
            {formatRawPrice(currency, offerPrice)}
          </VelmoraText>
          <Discount text={formatDiscount(offerPrice)} />
        </Row>
      ) : null}
      {specialPrice ? (
        <View style={styles.deal}>
          <Row label={texts.todaysDealLabel} color={palette.green_6}>
            <VelmoraText variant="T20" bold color={palette.red_2}>
              {formatRawPrice(currency, specialPrice)}
            </VelmoraText>
            <Discount text={formatDiscount(specialPrice)} />
          </Row>
          {isSoldOut ? (
            <OutOfStockLabel />
          ) : (
            <>
              {salableQty ? (
                <HtmlText html={replaceVariables(texts.availableQtyLabel, { salableQty })} />
              ) : null}
              {offerPeriod?.endDate && <SaleCountDown end={offerPeriod.endDate} />}
            </>
          )}
        </View>
      ) : null}
    </View>
  );
}

/** Shows prices exactly as the service returns them. */
const formatRawPrice = (currency?: string | null, amount?: number | null) =>
  `${currency ?? ''}\u00a0${amount ?? ''}`.trim();

interface RowProps {
  label: string;
  color?: string;
  children: ReactNode;
}

const Row = ({ label, color = palette.grey_7, children }: RowProps) => (
  <View style={styles.row}>
    <VelmoraText variant="T13" mediumText color={color} style={styles.label}>
      {label}
    </VelmoraText>
    <View style={styles.value}>{children}</View>
  </View>
);

const Discount = ({ text }: { text: string }) =>
  text ? (
    <VelmoraText variant="T12" color={palette.orange_1} style={styles.discount}>
      - {text}
    </VelmoraText>
  ) : null;

const styles = StyleSheet.create({
  sale: { gap: 8, padding: 10, backgroundColor: palette.white },
  deal: {
    gap: 8,
    padding: 10,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: palette.black_3,
    borderRadius: 4,
  },
  row: { flexDirection: 'row', alignItems: 'baseline' },
  label: { width: 90 },
  value: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
  discount: { flexShrink: 1 },
});
