import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';

import { useFrameSize, AutoHeightImage } from '#/components';
import { prependHttpsIfNotExists } from '#/core/links';
import { useAppSelector } from '#/core/store';

import { useProductPage } from '../page';
import type { OtherProductFields } from '../records';

dayjs.extend(customParseFormat);

/** A banner with a start and an end date. */
export function ScheduledBanner() {
  const { product, otherProductFields } = useProductPage();
  const country = useAppSelector(({ auth }) => auth.country);
  const { width } = useFrameSize();
  const bannerUrl = getScheduledBannerUrl(otherProductFields, country);
  if (!bannerUrl) return null;
  return (
    <AutoHeightImage
      uri={prependHttpsIfNotExists(bannerUrl)}
      width={width - 20}
      style={{
        marginHorizontal: 10,
        marginTop: product.relatedProducts?.length ? 0 : 10,
        marginBottom: product.groupedProducts?.length ? 0 : 10,
      }}
    />
  );
}

/** The URL may end with "|height:120", which only older app versions use. */
export function getScheduledBannerUrl(
  fields: OtherProductFields,
  country: string,
): string | undefined {
  const getField = (field: string) => String(fields[`pdp_banner_${field}_${country}`] ?? '');
  const link = getField('link_mob').split('|height:')[0];
  if (!link) return undefined;
  const hasStarted = dayjs().isAfter(parseDate(getField('start')));
  const hasEnded = !dayjs().isBefore(parseDate(getField('end')));
  return hasStarted && !hasEnded ? link : undefined;
}

const parseDate = (text: string) => dayjs(text, 'MM/DD/YYYY HH:mm:ss');
