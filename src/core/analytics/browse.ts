import type { ProductDetail } from '#/core/records/catalogue';
import type { ProductListItem } from '#/core/records/listing';

import type { ShownIn } from './types';

export function logProductImpressions(_shown: { items: ProductListItem[] } & ShownIn) {}

/** A product that was tapped in a list. */
export function logProductClicks(_tapped: { items: ProductListItem[] } & ShownIn) {}

/** The product whose page was opened. */
export function logProductViewItem(_opened: { items: ProductDetail[] }) {}
