import { StyleSheet, View } from 'react-native';

import { OriginalPrice, palette, VelmoraText } from '#/components';
import { PLP_DATA } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PLP } from '#/core/constants/screens';
import { espTransform, formatRoundedMoney, getPrice, youSavedLabel } from '#/core/format';
import type { ProductListItem } from '#/core/records/listing';
import { type ByCountry, useConfig } from '#/core/settings';
import { useAppSelector } from '#/core/store';

interface PriceProps {
  product: ProductListItem;
  /** For content pages: a reduced price is black, and the original price is smaller. */
  isSubdued?: boolean;
}

export function Price({ product, isSubdued = false }: PriceProps) {
  const { now, was, saving, currency } = getPrice(product);
  const isReduced = saving > 0;
  // 0 means that the price is missing: no listed product is free.
  if (!now) return <View style={styles.missing} />;
  return (
    <View style={styles.row}>
      <VelmoraText
        variant="T15"
        lineHeight="L18"
        mediumText
        color={isReduced && !isSubdued ? palette.red_2 : palette.black}
      >
        {formatRoundedMoney(currency, now)}
      </VelmoraText>
      {isReduced && (
        <OriginalPrice variant={isSubdued ? 'T11' : 'T14'} lineHeight="L18" color="#999999">
          {isSubdued ? formatRoundedMoney(currency, was) : espTransform(was)}
        </OriginalPrice>
      )}
    </View>
  );
}

const defaultConfig = { enableYouSaved: {} as ByCountry<boolean> };

export function SavingsLabel({ product }: PriceProps) {
  const country = useAppSelector(({ auth }) => auth.country);
  const { enableYouSaved } = useConfig(SCREEN_NAME_PLP, PLP_DATA, defaultConfig);
  const { now: nowPrice, was: wasPrice, currency } = getPrice(product);
  const saving = youSavedLabel({ wasPrice, nowPrice, currency });
  if (!enableYouSaved[country] || !saving) return null;
  return (
    <VelmoraText variant="T11" color={palette.green_6}>
      {saving}
    </VelmoraText>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 5, marginBottom: 3 },
  missing: { height: 21 },
});
