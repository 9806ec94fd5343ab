import { StyleSheet, View } from 'react-native';

import { palette, VelmoraText } from '#/components';
import { PDP_HEADER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { formatMoney } from '#/core/format';
import { useTexts } from '#/core/settings';

import { useProductPage } from '../page';
import { FooterBar, FooterButton } from './FooterBar';
import { summarizeSet } from './setItems';
import { PriceLine } from './PriceLine';

const defaults = {
  addToCart: 'ADD TO CART',
  buyThisSet: 'BUY THIS SET',
  seatersAt: 'Seater at',
  youSavedLabel: 'You Saved',
  chooseOneItemLabel: 'Please choose one item',
};

export function GroupProductsCheckOutBar() {
  const texts = useTexts(SCREEN_NAME_PDP, PDP_HEADER, defaults);
  const { groupProductsListData, price, addGroupToTheCart, isAddToCartLoaderVisible } =
    useProductPage();
  const { count, seats } = summarizeSet(groupProductsListData);

  return (
    <FooterBar>
      <View style={styles.half}>
        {seats !== '' && (
          <VelmoraText variant="T12">
            {seats} {texts.seatersAt}
          </VelmoraText>
        )}
        {price.now > 0 ? (
          <PriceLine price={price} nowPriceSizeVariant="T16" wasPriceSizVariant="T12" />
        ) : (
          <VelmoraText variant="T13" color={palette.grey_7}>
            {texts.chooseOneItemLabel}
          </VelmoraText>
        )}
        {price.saving > 0 && (
          <VelmoraText variant="T12" color={palette.green_6}>
            {texts.youSavedLabel} {formatMoney(price.currency, price.saving)}
          </VelmoraText>
        )}
      </View>
      <FooterButton
        label={count > 1 ? texts.buyThisSet : texts.addToCart}
        isBusy={isAddToCartLoaderVisible}
        disabled={price.now <= 0}
        onPress={addGroupToTheCart}
        style={styles.half}
      />
    </FooterBar>
  );
}

const styles = StyleSheet.create({ half: { flex: 1 } });
