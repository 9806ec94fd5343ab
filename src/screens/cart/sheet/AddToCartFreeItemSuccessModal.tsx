import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Popup, VelmoraText } from '#/components';
import { CelebrationAnimation } from '#/components/illustration/CelebrationAnimation';
import { FREE_GIFT } from '#/core/constants/componentKeys';
import { ADD_GIFT_MODAL_TIMER } from '#/core/constants/limits';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';
import type { SheetProps } from '#/core/sheets';

const defaults = {
  successMessageTop: 'Congrats... you got a',
  successMessageMiddle: 'FREE GIFT',
  successMessageBottom: 'Limited Time Only!',
};

export function AddToCartFreeItemSuccessModal({ onClose }: SheetProps<'giftNotice'>) {
  const texts = useTexts(SCREEN_NAME_MY_CART, FREE_GIFT, defaults);
  const [visible, setVisible] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setVisible(false), ADD_GIFT_MODAL_TIMER);
    return () => clearTimeout(timer);
  }, []);

  return (
    <Popup
      visible={visible}
      onDismiss={onClose}
      label={`${texts.successMessageTop} ${texts.successMessageMiddle}`}
      topDecoration={
        <View style={styles.animation}>
          <CelebrationAnimation width={200} height={200} icon="gift" />
        </View>
      }
      style={styles.card}
    >
      <VelmoraText variant="xxsmall" bold center>
        {texts.successMessageTop}
      </VelmoraText>
      <VelmoraText variant="xlarge" bold center color="#EF4B4B">
        {texts.successMessageMiddle}
      </VelmoraText>
      <VelmoraText variant="xxxs11" center>
        {texts.successMessageBottom}
      </VelmoraText>
    </Popup>
  );
}

const styles = StyleSheet.create({
  animation: { marginBottom: -75, zIndex: 1 },
  card: {
    width: 290,
    gap: 4,
    paddingTop: 83,
    paddingBottom: 20,
    borderRadius: 14,
  },
});
