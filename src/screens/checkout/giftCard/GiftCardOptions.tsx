import { StyleSheet, View } from 'react-native';

import { ChoiceChip, palette, Touchable, VelmoraText } from '#/components';
import { GIFT_CARD_SHARE_TO_FRIEND, GIFT_CARD_SHARE_TO_MYSELF } from '#/core/constants/giftCards';
import { formatMoney } from '#/core/format';
import type { ProductDetail } from '#/core/records/catalogue';

import { Step } from './Step';
import { useCardTypes, useGiftCardTexts } from './texts';
import type { GiftCardPurchase } from './useGiftCardPurchase';

export function RecipientTypeSelect({ gift }: { gift: GiftCardPurchase }) {
  const { giftAFriend, buyForYourself, recipientDetails } = useGiftCardTexts();
  const options = [
    { to: GIFT_CARD_SHARE_TO_FRIEND, label: giftAFriend },
    { to: GIFT_CARD_SHARE_TO_MYSELF, label: buyForYourself },
  ] as const;
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={recipientDetails} style={styles.share}>
      {options.map(({ to, label }) => {
        const isSelected = gift.shareTo === to;
        return (
          <Touchable
            key={to}
            label={label}
            accessibilityRole="radio"
            accessibilityState={{ checked: isSelected }}
            onPress={() => gift.changeShareTo(to)}
            style={[styles.button, isSelected && styles.filled]}
          >
            <VelmoraText
              variant="T13"
              mediumText
              center
              color={isSelected ? palette.white : palette.black}
            >
              {label.toUpperCase()}
            </VelmoraText>
          </Touchable>
        );
      })}
    </View>
  );
}

interface AmountStepProps {
  product: ProductDetail;
  onSelect: (id?: string) => void;
}

/** Each amount is a separate product. */
export function AmountStep({ product, onSelect }: AmountStepProps) {
  const { chooseAnAmount } = useGiftCardTexts();
  const amounts = getAmounts(product);
  return (
    <Step title={chooseAnAmount}>
      <View accessibilityRole="radiogroup" accessibilityLabel={chooseAnAmount} style={styles.chips}>
        {amounts.map(({ _id, amount, currency }) => (
          <ChoiceChip
            key={_id}
            label={formatMoney(currency, amount)}
            isSelected={amount === product.selectedPrice?.specialPrice}
            onPress={() => onSelect(_id ?? undefined)}
          />
        ))}
      </View>
    </Step>
  );
}

const getAmounts = ({ relatedProducts }: ProductDetail) =>
  (relatedProducts ?? [])
    .flatMap(({ _id, selectedPrice }) => {
      const { specialPrice: amount, currency } = selectedPrice ?? {};
      return typeof amount === 'number' ? { _id, amount, currency } : [];
    })
    .sort((one, other) => one.amount - other.amount);

export function CardTypeStep({ gift }: { gift: GiftCardPurchase }) {
  const { selectGiftCardType } = useGiftCardTexts();
  return (
    <Step title={selectGiftCardType}>
      <View
        accessibilityRole="radiogroup"
        accessibilityLabel={selectGiftCardType}
        style={styles.chips}
      >
        {useCardTypes().map((each) => (
          <ChoiceChip
            key={each.type}
            label={each.name ?? ''}
            isSelected={each.type === gift.cardType?.type}
            onPress={() => gift.selectCardType(each)}
          />
        ))}
      </View>
    </Step>
  );
}

const styles = StyleSheet.create({
  share: { flexDirection: 'row', gap: 10, padding: 16 },
  button: {
    flex: 1,
    minHeight: 48,
    justifyContent: 'center',
    padding: 6,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.black,
  },
  filled: { backgroundColor: palette.black },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
