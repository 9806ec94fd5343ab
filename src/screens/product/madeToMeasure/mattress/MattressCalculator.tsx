import { StyleSheet, View } from 'react-native';

import { Icon, palette, SmallButton, VelmoraText } from '#/components';
import { CUSTOMIZE_MATTRESS } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import type { RelatedProduct } from '#/core/records/catalogue';
import { push } from '#/core/routes';
import { useTexts } from '#/core/settings';

import { useProductPage } from '../../page';
import { SectionFrame } from '../../SectionFrame';
import { findCustomizedVariant, isCustomizedProduct, getStandardSize } from './customizedVariant';
import { useIsMattressCalculatorEnabled } from './mattressSize';
import { MattressMeasurements } from './MattressMeasurements';

const defaults = {
  headerLabel: 'Haven’t you found the right mattress size yet?',
  descLabel: 'Don’t worry, We can customize it for your bed!',
  headerButtonLabel: 'Customize Here',
  predefinedHeader: 'Would you like to choose from our standard sizes?',
  predefinedDesc: 'We offer a variety of predefined mattress sizes to suit your needs.',
  predefinedButton: 'Predefined Size',
};

/**
 * Links the standard sizes of a mattress to the custom size and back. Also has the inputs for the
 * custom size.
 */
export function MattressCalculator() {
  const texts = useTexts(SCREEN_NAME_PDP, CUSTOMIZE_MATTRESS, defaults, 'mobileAppSpecific');
  const isEnabled = useIsMattressCalculatorEnabled();
  const { product } = useProductPage();
  const customVariant = findCustomizedVariant(product);
  const standardVariant = getStandardSize(product);
  if (!isEnabled || !customVariant?.inventoryStock?.inStock) return null;

  return (
    <SectionFrame name={CUSTOMIZE_MATTRESS} style={styles.section}>
      {isCustomizedProduct(product) ? (
        <>
          <MattressMeasurements />
          {standardVariant && (
            <VariantLink
              variant={standardVariant}
              title={texts.predefinedHeader}
              description={texts.predefinedDesc}
              button={texts.predefinedButton}
            />
          )}
        </>
      ) : (
        <VariantLink
          variant={customVariant}
          title={texts.headerLabel}
          description={texts.descLabel}
          button={texts.headerButtonLabel}
        />
      )}
    </SectionFrame>
  );
}

interface VariantLinkProps {
  variant: RelatedProduct;
  title: string;
  description: string;
  button: string;
}

const VariantLink = ({ variant, title, description, button }: VariantLinkProps) => (
  <View style={styles.card}>
    <Icon name="size" size={28} color={DARK_BLUE} />
    <View style={styles.text}>
      <VelmoraText variant="T13" mediumText color={DARK_BLUE}>
        {title}
      </VelmoraText>
      <VelmoraText variant="T12">{description}</VelmoraText>
    </View>
    <SmallButton
      label={button}
      labelColor={palette.white}
      onPress={() => push('PDP', { productId: variant._id ?? '' })}
      extraStyle={styles.button}
    />
  </View>
);

const DARK_BLUE = '#1E306E';

const styles = StyleSheet.create({
  section: { gap: 10, padding: 10 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 10,
    borderRadius: 5,
    backgroundColor: palette.gray_20,
  },
  text: { flex: 1, gap: 2 },
  button: { borderWidth: 0, backgroundColor: DARK_BLUE },
});
