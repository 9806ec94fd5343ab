import { StyleSheet, View } from 'react-native';

import { palette, Touchable, VelmoraText } from '#/components';
import { PDP_USP } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { openUrl } from '#/core/links';
import { type ByCountry, useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { Image } from '#/platform/image';

import { useProductPage } from '../page';
import { reportPageClick } from '../reportPageClick';
import { SectionFrame } from '../SectionFrame';
import { getSellingPoints, type UspEntry, getSellingPointText } from './sellingPoints';

const defaults = { usps: {} as ByCountry<UspEntry[]> };
const defaultConfig = { showPDPUSP: { value: false } };

/** Selling points of the product, such as free delivery. */
export function ProductOptionsDetails() {
  const { usps } = useTexts(SCREEN_NAME_PDP, PDP_USP, defaults);
  const { showPDPUSP } = useConfig(SCREEN_NAME_PDP, PDP_USP, defaultConfig);
  const country = useAppSelector(({ auth }) => auth.country);
  const page = useProductPage();
  const points = getSellingPoints(usps[country] ?? [], page);
  if (showPDPUSP.value !== true || points.length === 0) return null;
  return (
    <SectionFrame name={PDP_USP} style={styles.list}>
      {points.map((point, index) => (
        <SellingPoint key={index} point={point} />
      ))}
    </SectionFrame>
  );
}

function SellingPoint({ point }: { point: UspEntry }) {
  const page = useProductPage();
  const { title, warning } = getSellingPointText(point, page);
  const content = (
    <>
      <View style={styles.circle}>
        <Image source={point.icon} style={styles.icon} />
      </View>
      <View style={styles.text}>
        <VelmoraText
          variant={warning ? 'T14' : 'T13'}
          mediumText={!!warning}
          color={palette.black_2}
        >
          {title}
        </VelmoraText>
        {warning && (
          <VelmoraText variant="T13" color={palette.black_2}>
            {warning}
          </VelmoraText>
        )}
      </View>
    </>
  );
  if (warning) return <View style={styles.point}>{content}</View>;

  async function handlePress() {
    if (point.infoUrl) await openUrl(point.infoUrl);
    reportPageClick(point.condition?.key ?? '', page.product, { sku: page.product._id });
  }
  return (
    <Touchable
      label={title ?? ''}
      activeOpacity={point.infoUrl ? 0.6 : 1}
      onPress={handlePress}
      style={styles.point}
    >
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  list: { gap: 12, padding: 10, backgroundColor: palette.white },
  point: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 14,
    paddingVertical: 9,
    borderWidth: 1,
    borderColor: palette.light_blue_border,
    borderRadius: 4,
  },
  circle: {
    width: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 19,
    backgroundColor: palette.grey_10,
  },
  icon: { width: 24, height: 24 },
  text: { flex: 1 },
});
