import { replaceVariables } from '#/core/format';
import { openUrl } from '#/core/links';
import type { ProductDetail } from '#/core/records/catalogue';
import { store } from '#/core/store';

import { reportPageClick } from '../reportPageClick';

/** A page that the settings name for a country. */
export interface CountryPage {
  /** Its address, with places for the country, the language and the product. */
  onPress?: string;
  trackId?: string;
}

/** Opens it for the product; `cta` tells analytics what led there. */
export async function openCountryPage(
  { onPress, trackId }: CountryPage,
  product: ProductDetail,
  cta: string,
) {
  const { country, language } = store.getState().auth;
  const sku = encodeURIComponent(product._id ?? '');
  const address = replaceVariables(onPress, { country, language, sku });
  if (address && (await openUrl(address))) reportPageClick(cta, product, { trackId });
}
