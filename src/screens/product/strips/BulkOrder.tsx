import { StyleSheet, View } from 'react-native';

import { GeneralButton, palette, VelmoraText } from '#/components';
import { PDP_BULK_ORDERS_STRIP } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { type ByCountry, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { Image } from '#/platform/image';

import { useProductPage } from '../page';
import { type CountryPage, openCountryPage } from './openCountryPage';

const defaults = {
  description: '',
  buttonLabel: '',
  links: {} as ByCountry<CountryPage & { bannerImageLink?: string }>,
};

/** A link for large orders. */
export function BulkOrder() {
  const { description, buttonLabel, links } = useTexts(
    SCREEN_NAME_PDP,
    PDP_BULK_ORDERS_STRIP,
    defaults,
  );
  const { product } = useProductPage();
  const page = links[useAppSelector(({ auth }) => auth.country)];
  return (
    <View style={styles.band}>
      <View style={styles.row}>
        <Image source={page?.bannerImageLink} style={styles.image} />
        <VelmoraText variant="T14" color={palette.white} flex>
          {description}
        </VelmoraText>
        {page?.onPress && (
          <GeneralButton
            label={buttonLabel}
            onPress={() => openCountryPage(page, product, 'pdp_bulk_order')}
            style={styles.button}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  band: { paddingVertical: 6.5, backgroundColor: palette.grey_10 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 14,
    paddingVertical: 12,
    backgroundColor: palette.black,
  },
  image: { width: 32, height: 32 },
  button: {
    alignSelf: 'center',
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderColor: palette.white,
    backgroundColor: palette.white,
  },
});
