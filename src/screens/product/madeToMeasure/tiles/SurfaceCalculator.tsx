import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, MainButton, VelmoraText } from '#/components';
import { SURFACE_CALCULATOR_MOBILE } from '#/core/constants/componentKeys';
import { openSheet } from '#/core/sheets';

import { useProductPage } from '../../page';
import { SectionFrame } from '../../SectionFrame';
import { createSingleBox, toEnquiryDetails, type Surface, getTiles } from './boxes';
import { GroupedTile, GroupTotal } from './GroupedTiles';
import { SimpleSurfaceCalculator } from './SimpleSurfaceCalculator';
import { useSurfaceTexts } from './texts';

/** Calculates how many boxes of tiles an area needs and what they cost, and opens an enquiry. */
export function SurfaceCalculator() {
  const page = useProductPage();
  const isGroup = Boolean(page.product.groupedProducts?.length);
  const texts = useSurfaceTexts(isGroup);
  const tiles = getTiles(page);
  const [surfaces, setSurfaces] = useState<Record<string, Surface>>({});
  const rows = tiles.map((tile) => {
    const id = tile._id ?? '';
    return {
      tile,
      surface: surfaces[id] ?? createSingleBox(tile),
      onChange: (surface: Surface) => setSurfaces({ ...surfaces, [id]: surface }),
    };
  });

  const openEnquiry = () =>
    openSheet('enquiry', {
      leadType: page.product.categoryLevel2 ?? '',
      product_features: rows.map(({ tile, surface }) => toEnquiryDetails(tile, surface, isGroup)),
    });

  return (
    <SectionFrame name={SURFACE_CALCULATOR_MOBILE} style={styles.section}>
      <View style={styles.heading}>
        <Icon name="calculator" size={22} />
        <VelmoraText variant="T16" bold accessibilityRole="header">
          {texts.header}
        </VelmoraText>
      </View>
      {rows.map((row) =>
        isGroup ? (
          <GroupedTile key={row.tile._id} {...row} />
        ) : (
          <SimpleSurfaceCalculator key={row.tile._id} {...row} />
        ),
      )}
      {isGroup && <GroupTotal rows={rows} />}
      <MainButton label={texts.buttonLabel} isSmall onPress={openEnquiry} style={styles.button} />
    </SectionFrame>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12, padding: 10 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  button: { alignSelf: 'flex-start', paddingHorizontal: 20 },
});
