import type { LinkAddress } from '#/core/routes';

/** What the query of a link asks for. */
export const addressOf = (link = ''): LinkAddress => ({
  query: Object.fromEntries(new URLSearchParams(link.split('?')[1])),
});
