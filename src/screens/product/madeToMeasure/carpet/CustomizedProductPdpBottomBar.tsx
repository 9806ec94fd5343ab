import { StyleSheet, View } from 'react-native';

import { Icon, MainButton, palette, useLanguage, VelmoraText } from '#/components';
import { PDP_FOOTER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { replaceVariables } from '#/core/format';
import { showToast } from '#/core/report';
import { useTexts } from '#/core/settings';
import { openSheet } from '#/core/sheets';

import { FooterBar, FooterButton } from '../../buy/FooterBar';
import { type ProductPage, useProductPage } from '../../page';
import { getCarpetArea, isCustomCarpet } from './carpetSize';

const defaults = {
  getAQuote: 'GET A QUOTE',
  addToCart: 'ADD TO CART',
  areaSummeryLabel: '{area} m²',
};

const missingSizeText = {
  en: 'Please enter the width and length',
  ar: 'يرجى إدخال العرض والطول',
};

/** Adds a custom-size grass carpet to the cart, or requests a quote for it. */
export function CustomizedProductPdpBottomBar() {
  const texts = useTexts(SCREEN_NAME_PDP, PDP_FOOTER, defaults);
  const language = useLanguage();
  const page = useProductPage();
  const { customSize, otherProductFields, handleAddToCart, isAddToCartLoaderVisible } = page;

  const addToCart = () => {
    if (isCustomCarpet(page) && !customSize) showToast({ message: missingSizeText[language] });
    else handleAddToCart();
  };
  const requestQuote = () =>
    openSheet('enquiry', {
      leadType: otherProductFields.customized_category ?? '',
      product_features: [toQuoteDetails(page)],
      discardDraft: true,
    });

  return (
    <FooterBar
      note={
        customSize && (
          <Area text={replaceVariables(texts.areaSummeryLabel, { area: customSize.area })} />
        )
      }
    >
      <MainButton
        label={texts.getAQuote}
        onPress={requestQuote}
        labelColor={palette.black}
        backgroundColor={palette.white}
        style={[styles.button, styles.quote]}
      />
      <FooterButton
        label={texts.addToCart}
        isBusy={isAddToCartLoaderVisible}
        disabled={false}
        onPress={addToCart}
        style={styles.button}
      />
    </FooterBar>
  );
}

const Area = ({ text }: { text: string }) => (
  <View style={styles.area}>
    <Icon name="size" size={14} color={palette.white} />
    <VelmoraText variant="T12" mediumText color={palette.white}>
      {text}
    </VelmoraText>
  </View>
);

/** The details of the carpet for the enquiry. */
function toQuoteDetails({
  product,
  otherProductFields,
  carpetDimensions,
  services,
  price,
}: ProductPage) {
  const { specialPrice, currency } = product.selectedPrice ?? {};
  const area = getCarpetArea(carpetDimensions).total;
  return {
    width: Number(carpetDimensions.width),
    length: Number(carpetDimensions.length),
    quantity: area,
    area,
    sku: product._id,
    name: product.name,
    selectedPrice: { specialPrice, currency },
    estimatedPrice: area > 0 ? price.now : 0,
    uom: otherProductFields.uom,
    selectedInstallationOptions: services,
  };
}

const styles = StyleSheet.create({
  button: { flex: 1 },
  quote: { height: 45, borderWidth: 1, borderColor: palette.black },
  area: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: 4,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: palette.light_green,
  },
});
