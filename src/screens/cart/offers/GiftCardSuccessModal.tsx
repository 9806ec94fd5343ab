import { StyleSheet } from 'react-native';

import { palette, Popup, VelmoraText } from '#/components';
import { CelebrationAnimation } from '#/components/illustration/CelebrationAnimation';
import { formatMoney } from '#/core/format';

import { useCartGiftCard } from './giftCard';
import { useGiftCardTexts } from './giftCardTexts';

/** Shows how much a gift card pays after it’s applied. */
export function GiftCardSuccessModal({ visible }: { visible: boolean }) {
  const texts = useGiftCardTexts();
  const card = useCartGiftCard();
  return (
    <Popup visible={visible && !!card} label={texts.cardRedeemed} style={styles.card}>
      <VelmoraText variant="small" color={palette.black_3}>
        {texts.mabrook}
      </VelmoraText>
      <CelebrationAnimation icon="giftCard" />
      <VelmoraText variant="xxsmall" center color={palette.black_3}>
        {`${texts.giftCardLabel} `}
        <VelmoraText variant="xxsmall" bold>
          {formatMoney(card?.currency, card?.redeemed)}
        </VelmoraText>
        {` ${texts.cardRedeemed}`}
      </VelmoraText>
      <VelmoraText variant="xxsmall" center color={palette.black_3}>
        {`${texts.balanceLabel} `}
        <VelmoraText variant="xxsmall" bold>
          {formatMoney(card?.currency, card?.remaining)}
        </VelmoraText>
      </VelmoraText>
    </Popup>
  );
}

const styles = StyleSheet.create({
  card: { width: 260, gap: 6, padding: 16, borderRadius: 4 },
});
