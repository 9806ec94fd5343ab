import type { ParsedLink } from '#/core/routes';

/** Accepts an id, a path or a URL. */
export const getLandingPageId = (link: string) =>
  getPath(link).replace(/^(.*\/)?landing\/+|^\/+/, '');

/** Accepts a URL key or a path. */
export const getProductUrlKey = (link: string) => getPath(link).replace(/^\/*([pc]\/+)*/, '');

export const parseLink = (link = ''): ParsedLink => toParsedLink([...getQuery(link)]);

export function toParsedLink(fields: [name: string, value: string][]): ParsedLink {
  const query: ParsedLink['query'] = {};
  for (const [name, value] of fields) {
    const previous = query[name];
    query[name] = previous === undefined ? value : [previous, value].flat();
  }
  return { query };
}

/** The SKU that a link promotes to the top of a product list. */
export const getPromoSku = ({ link }: { link?: string | null }): string | null =>
  getQuery(link ?? '').get('promoSku');

const getPath = (link: string) => cleanLink(link).split('?')[0] ?? '';
const getQuery = (link: string) => new URLSearchParams(cleanLink(link).split('?')[1]);

/** Removes the hash and trailing slashes of the path. */
export const cleanLink = (link: string) =>
  link.replace(/#.*/, '').replace(/^([^?]*?)\/+(?=\?|$)/, '$1');
