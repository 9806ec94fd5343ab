/*
 * Turns an enquiry into a single text message to customer care. The required fields are checked
 * before anything is sent.
 */
import { text } from '../data/text';
import { readEmail, readMobile } from './customers';
import { CUSTOMER_CARE, send } from './outbox';
import { ApiError } from './state';
import type { Shop } from './state';
import { storesIn } from './stores';
import type { Country } from './types';

/** A request for advice from a store. */
interface Enquiry {
  name: string;
  mobile: string;
  email: string;
  comments: string;
  /** Store code. */
  store: string;
  /** Product category. */
  kind: string;
  /** Products that the customer viewed or measured for. */
  products: Partial<Record<'name' | 'title' | 'sku' | 'area', string | number>>[];
}

export function sendEnquiry(shop: Shop, country: Country, enquiry: Enquiry) {
  const { name, mobile, email, comments, kind, products } = enquiry;
  // An unknown store code is treated like a missing one.
  const store = storesIn(country).find(({ code }) => code === enquiry.store);
  if (!name || !mobile || !store)
    throw new ApiError(
      text(
        'Please enter your name and mobile number, and choose a store',
        'يرجى إدخال اسمك ورقمك واختيار متجر',
      ),
    );
  // A product with the title "Desk", SKU 123 and area 4 becomes "Desk, 123, 4 m²". Missing parts
  // are dropped, so they leave no stray commas.
  const productTexts = products.map(({ name, title, sku, area }) =>
    [name ?? title, sku, area && `${area} m²`].filter(Boolean).join(', '),
  );
  const subject = [kind, ...productTexts].filter(Boolean).join('; ');
  // The email address is optional and is only read if there is one.
  const sender = [name, readMobile(mobile, country), email && readEmail(email)]
    .filter(Boolean)
    .join(', ');
  send(
    shop,
    CUSTOMER_CARE,
    `Enquiry (${subject}) from ${sender} for ${store.name.en}: ${comments}`,
  );
}
