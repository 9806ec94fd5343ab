import { StyleSheet } from 'react-native';

import { palette, Popup, VelmoraText } from '#/components';
import { CelebrationAnimation } from '#/components/illustration/CelebrationAnimation';
import { formatMoney } from '#/core/format';

import { useCartGiftCard } from './giftCard';
import { useGiftCardTexts } from './giftCardTexts';

/** Tells what a gift card that was just applied pays. */
export function GiftCardSuccessModal({ visible }: { visible: boolean }) {
  const texts = useGiftCardTexts();
  const card = useCartGiftCard();
  return (
    <Popup visible={visible && !!card} label={texts.cardRedeemed} style={styles.box}>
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
          {formatMoney(card?.currency, card?.left)}
        </VelmoraText>
      </VelmoraText>
    </Popup>
  );
}

const styles = StyleSheet.create({
  box: { width: 260, gap: 6, padding: 16, borderRadius: 4 },
});
