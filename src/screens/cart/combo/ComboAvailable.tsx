import { StyleSheet, View } from 'react-native';

import { ProductImageView, MainButton, palette, VelmoraText } from '#/components';
import { COMBO_SCREEN, SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { formatMoney } from '#/core/format';
import { findFirstImage, getImageUrl } from '#/core/links';
import type { CartItemGroup } from '#/core/records/cart';
import { navigate } from '#/core/routes';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

const defaults = {
  header: 'COMBO OFFER',
  added: 'Added in your bag',
  addButton: 'ADD YOUR COMBO',
};

/** A combo’s price, with a button that opens the missing items. */
export function ComboAvailable({ comboData }: { comboData: CartItemGroup }) {
  const { canAddMore } = comboData;
  const texts = useTexts(SCREEN_NAME_MY_CART, COMBO_SCREEN, defaults);
  const currency = useAppSelector((state) => state.cart.cartData.countryInfo?.currency);
  return (
    <View style={styles.container}>
      <ProductImageView
        source={getImageUrl(findFirstImage(comboData.media), 180)}
        fit="contain"
        style={styles.image}
      />
      <View style={styles.details}>
        <View style={styles.line}>
          <View style={styles.tag}>
            <VelmoraText variant="T10" mediumText color={palette.white}>
              {texts.header}
            </VelmoraText>
          </View>
          {!canAddMore && <VelmoraText variant="xxxsmall">{texts.added}</VelmoraText>}
        </View>
        <VelmoraText variant="T13">{comboData.name ?? ''}</VelmoraText>
        <VelmoraText variant="T13" bold>
          {formatMoney(currency, comboData.comboPrice?.specialPrice)}
        </VelmoraText>
      </View>
      {canAddMore && (
        <MainButton
          isSmall
          label={texts.addButton}
          style={styles.button}
          onPress={() => navigate(COMBO_SCREEN, { comboData })}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    flexDirection: 'row',
    // On narrow phones the button wraps below the text.
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 10,
    padding: 10,
    borderRadius: 6,
    backgroundColor: palette.grey_11,
  },
  image: { width: 60, height: 60 },
  details: { flexGrow: 1, flexShrink: 1, flexBasis: 100, gap: 4 },
  button: { flexGrow: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  tag: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 3,
    backgroundColor: palette.green_4,
  },
});
