import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';

import { useFrameSize, AutoHeightImage } from '#/components';
import { prependHttpsIfNotExists } from '#/core/links';
import { useAppSelector } from '#/core/store';

import { useProductPage } from '../page';
import type { OtherProductFields } from '../records';

dayjs.extend(customParseFormat);

/** A picture that the catalogue shows between two dates. */
export function ScheduledBanner() {
  const { product, otherProductFields } = useProductPage();
  const country = useAppSelector(({ auth }) => auth.country);
  const { width } = useFrameSize();
  const picture = getScheduledBannerUrl(otherProductFields, country);
  if (!picture) return null;
  return (
    <AutoHeightImage
      uri={prependHttpsIfNotExists(picture)}
      width={width - 20}
      style={{
        marginHorizontal: 10,
        marginTop: product.relatedProducts?.length ? 0 : 10,
        marginBottom: product.groupedProducts?.length ? 0 : 10,
      }}
    />
  );
}

/** The address may go on with "|height:120", of which older apps take their height. */
export function getScheduledBannerUrl(
  fields: OtherProductFields,
  country: string,
): string | undefined {
  const read = (field: string) => String(fields[`pdp_banner_${field}_${country}`] ?? '');
  const hasStarted = dayjs().isAfter(dateOf(read('start')));
  const hasEnded = !dayjs().isBefore(dateOf(read('end')));
  return hasStarted && !hasEnded ? read('link_mob').split('|height:')[0] : undefined;
}

const dateOf = (text: string) => dayjs(text, 'MM/DD/YYYY HH:mm:ss');
