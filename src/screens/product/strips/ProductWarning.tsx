import { StyleSheet, View } from 'react-native';

import { palette, VelmoraText } from '#/components';
import { PRODUCT_WARNING_PDP } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { useConfig, useTexts } from '#/core/settings';

import { useProductPage } from '../page';
import { SectionFrame } from '../SectionFrame';

const defaults = {
  description:
    'The product {productName} images have props used for illustartive purposes. Product Color may vary slightly due to photographic lighting or your screen settings',
  preLabel: 'Note:',
};

const defaultConfig = { enableBoldProduct: false, warningStyle: {} };

/** A note that the photos contain props and may show slightly different colours. */
export function ProductWarning() {
  const texts = useTexts(SCREEN_NAME_PDP, PRODUCT_WARNING_PDP, defaults);
  const { enableBoldProduct, warningStyle } = useConfig(
    SCREEN_NAME_PDP,
    PRODUCT_WARNING_PDP,
    defaultConfig,
  );
  const { product } = useProductPage();
  const name = product.name ?? '';
  return (
    <SectionFrame name={PRODUCT_WARNING_PDP}>
      <View style={[styles.note, warningStyle]}>
        <VelmoraText variant="T14" lineHeight="L18" mediumText>
          {texts.preLabel}
        </VelmoraText>
        <VelmoraText variant="T13" lineHeight="L18" flex>
          {enableBoldProduct ? (
            <BoldName template={texts.description} name={name} />
          ) : (
            texts.description.replace('{productName}', () => name)
          )}
        </VelmoraText>
      </View>
    </SectionFrame>
  );
}

function BoldName({ template, name }: { template: string; name: string }) {
  const [before, after] = template.split('{productName}');
  return (
    <>
      {before}
      <VelmoraText variant="T14" mediumText>
        {name}
      </VelmoraText>
      {after}
    </>
  );
}

const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    gap: 5,
    margin: 10,
    padding: 10,
    borderWidth: 1,
    borderColor: palette.yellow_2,
    borderRadius: 4,
  },
});
