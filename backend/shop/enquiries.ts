import { text } from '../data/text';
import { CUSTOMER_CARE, send } from './outbox';
import { ApiError } from './state';
import type { Shop } from './state';
import { storesIn } from './stores';
import type { Country } from './types';

/** A shopper who wants to be advised by a store. */
interface Enquiry {
  name: string;
  mobile: string;
  email: string;
  comments: string;
  /** The code of a store. */
  store: string;
  /** What kind of goods it is about. */
  kind: string;
  /** What the shopper has looked at or measured. */
  goods: Partial<Record<'name' | 'title' | 'sku' | 'area', string | number>>[];
}

export function sendEnquiry(shop: Shop, country: Country, enquiry: Enquiry) {
  const { name, mobile, email, comments, kind, goods } = enquiry;
  const store = storesIn(country).find(({ code }) => code === enquiry.store);
  if (!name || !mobile || !store)
    throw new ApiError(
      text(
        'Please enter your name and mobile number, and choose a store',
        'يرجى إدخال اسمك ورقمك واختيار متجر',
      ),
    );
  const wanted = goods.map(({ name, title, sku, area }) =>
    [name ?? title, sku, area && `${area} m²`].filter(Boolean).join(', '),
  );
  const about = [kind, ...wanted].filter(Boolean).join('; ');
  const who = [name, mobile, email].filter(Boolean).join(', ');
  send(shop, CUSTOMER_CARE, `Enquiry (${about}) of ${who} for ${store.name.en}: ${comments}`);
}
