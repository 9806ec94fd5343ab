import type { ParsedLink } from '#/core/routes';

/** The id of a landing page, whichever way a link or an editor writes it. */
export const getLandingPageId = (link: string) => pathOf(link).replace(/^\/*(landing\/+)?/, '');

/** A product's own part of its address. */
export const getProductUrlKey = (link: string) => pathOf(link).replace(/^\/*([pc]\/+)*/, '');

/** What the query of a link asks for. */
export const parseLink = (link = ''): ParsedLink => toParsedLink([...queryOf(link)]);

export function toParsedLink(fields: [name: string, value: string][]): ParsedLink {
  const query: ParsedLink['query'] = {};
  for (const [name, value] of fields) {
    const former = query[name];
    query[name] = former === undefined ? value : [former, value].flat();
  }
  return { query };
}

/** The product that a link to a list asks to show first. */
export const getPromoSku = ({ link }: { link?: string | null }): string | null =>
  queryOf(link ?? '').get('promoSku');

const pathOf = (link: string) => cleanLink(link).split('?')[0] ?? '';
const queryOf = (link: string) => new URLSearchParams(cleanLink(link).split('?')[1]);

/** Without the place on the page, and without a slash at the end of the path. */
export const cleanLink = (link: string) =>
  link.replace(/#.*/, '').replace(/^([^?]*?)\/+(?=\?|$)/, '$1');
