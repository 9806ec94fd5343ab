/*
 * Serves small SVG logos from a fixed table, keyed by file name with its extension. The table
 * holds only the inner shapes, and the route wraps them in an svg element with a 35 by 21 view
 * box. A name that isn't in the table gives a 404.
 */
import { svgResponse } from '../../http/page';
import type { RestContext } from '../../http/rest';
import { ApiError } from '../../shop/state';

/** Logos of cards and payment providers. */
export const brandRoutes = {
  'GET /brands/:file': ({ params }: RestContext) => {
    const logo = logos[params.file ?? ''];
    if (!logo) throw new ApiError('There is no such brand', 404);
    return svgResponse(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 35 21">${logo}</svg>`);
  },
};

/**
 * Longer names get a smaller font to fit the card: six letters give 7.5, five give 9. White cards
 * get dark text, because white wouldn't show.
 */
const card = (name: string, colour: string) =>
  `<rect x=".5" y=".5" width="34" height="20" rx="2.5" fill="${colour}" stroke="#d5d5d5"/><text x="17.5" y="14" font-family="sans-serif" font-size="${name.length > 5 ? 7.5 : 9}" font-weight="700" fill="${colour === '#fff' ? '#1a2b7b' : '#fff'}" text-anchor="middle">${name}</text>`;

const logos: Partial<Record<string, string>> = {
  'visa.svg': card('VISA', '#fff'),
  'mastercard.svg': `${card('', '#fff')}<circle cx="14" cy="10.5" r="6" fill="#e2231a"/><circle cx="21" cy="10.5" r="6" fill="#f5a01d" fill-opacity=".85"/>`,
  'americanexpress.svg': card('AMEX', '#2671b9'),
  'tabby.svg': card('tabby', '#3bb78f'),
  'tamara.svg': card('tamara', '#b0714a'),
  'cashew.svg': card('cashew', '#7a4e9f'),
};
