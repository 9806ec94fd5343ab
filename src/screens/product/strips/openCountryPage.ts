import { replaceVariables } from '#/core/format';
import { openUrl } from '#/core/links';
import type { ProductDetail } from '#/core/records/catalogue';
import { store } from '#/core/store';

import { reportPageClick } from '../reportPageClick';

/** A web page from the settings of a country. */
export interface CountryPage {
  /** The page’s URL, with placeholders for the country, the language and the SKU. */
  onPress?: string;
  trackId?: string;
}

/** Opens the page for a product and reports the click as `cta`. */
export async function openCountryPage(
  { onPress, trackId }: CountryPage,
  product: ProductDetail,
  cta: string,
) {
  const { country, language } = store.getState().auth;
  const sku = encodeURIComponent(product._id ?? '');
  const url = replaceVariables(onPress, { country, language, sku });
  if (url && (await openUrl(url))) reportPageClick(cta, product, { trackId });
}
