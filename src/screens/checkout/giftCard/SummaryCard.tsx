import { StyleSheet, View } from 'react-native';

import { outline, TextLink, VelmoraText } from '#/components';
import { formatEnglishDate, espTransform, isolateLtr } from '#/core/format';
import type { ProductDetail } from '#/core/records/catalogue';
import { Image } from '#/platform/image';

import { useGiftCardTexts } from './texts';
import type { GiftCardPurchase } from './useGiftCardPurchase';

interface SummaryCardProps {
  gift: GiftCardPurchase;
  product: ProductDetail;
  person: { name: string; email: string; mobile: string };
  onEdit?: () => void;
}

/** A summary of the gift card before it’s paid. */
export function SummaryCard({ gift, product, person, onEdit }: SummaryCardProps) {
  const texts = useGiftCardTexts();
  const { specialPrice, currency } = product.selectedPrice ?? {};
  const rows = [
    [texts.amount, `${espTransform(specialPrice, { atCheckout: true })} ${currency ?? ''}`],
    [texts.cardType, gift.cardType?.name],
    [texts.to, person.name],
    [texts.email, person.email],
    [texts.mobile, person.mobile && isolateLtr(person.mobile)],
    [texts.scheduleOn, formatLongDateTime(gift.recipient.form.values.deliverAt)],
  ];
  return (
    <View style={styles.card}>
      <Image source={gift.cardType?.thumbImage} fit="contain" style={styles.image} />
      <View style={styles.rows}>
        {rows.map(
          ([label, value]) =>
            !!value && (
              <VelmoraText key={label} variant="T13">
                {`${label} : `}
                <VelmoraText variant="T13" mediumText>
                  {value}
                </VelmoraText>
              </VelmoraText>
            ),
        )}
        {onEdit && <TextLink label={texts.edit} onPress={onEdit} variant="T13" />}
      </View>
    </View>
  );
}

/** "March 5th 2027, 03:07 PM" */
export const formatLongDateTime = (date: string) =>
  date && isolateLtr(formatEnglishDate(date, 'MMMM Do YYYY, hh:mm A'));

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 12,
    padding: 12,
    ...outline(),
  },
  image: { width: 84, height: 84 },
  rows: { flex: 1, gap: 4 },
});
