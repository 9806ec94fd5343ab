import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { MainButton, outline, palette, Seperator } from '#/components';
import { FREE_GIFT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';
import { openSheet } from '#/core/sheets';
import { useAsyncAction } from '#/core/useAsyncAction';
import { addAllToCart } from '#/screens/catalogue/actions/addAllToCart';

import { FreeGiftLabelStrip } from './FreeGiftLabelStrip';
import { useFreeGiftOffer } from './freeGiftOffer';
import { FreeGifts } from './FreeGifts';

const defaults = { addGiftButton: 'ADD YOUR FREE GIFT' };

/** The free gifts that the cart qualifies for, until they’re added. */
export function FreeGift() {
  const { addGiftButton } = useTexts(SCREEN_NAME_MY_CART, FREE_GIFT, defaults);
  const { isReady, gifts, itemsToAdd } = useFreeGiftOffer();
  const [isOpen, setOpen] = useState(true);
  const [isAdding, addGifts] = useAsyncAction(async () => {
    const { added } = await addAllToCart(itemsToAdd);
    if (added.length > 0) openSheet('giftNotice');
  });
  if (!isReady) return null;
  return (
    <View style={styles.card}>
      <FreeGiftLabelStrip expandStatus={isOpen} onPressGiftBox={setOpen} />
      {isOpen && (
        <View style={[styles.content, isAdding && styles.busy]}>
          <Seperator />
          <FreeGifts gifts={gifts} />
          <MainButton
            isSmall
            label={addGiftButton}
            onPress={addGifts}
            disabled={isAdding}
            processing={isAdding}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    margin: 14,
    paddingHorizontal: 12,
    ...outline(),
    backgroundColor: palette.white,
  },
  content: { gap: 12, paddingBottom: 12 },
  busy: { opacity: 0.5 },
});
