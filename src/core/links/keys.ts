/** The id of a landing page, whichever way a link or an editor writes it. */
export const landingPageId = (link: string) => pathOf(link).replace(/^\/*(landing\/+)?/, '');

/** A product's own part of its address. */
export const productUrlKey = (link: string) => pathOf(link).replace(/^\/*([pc]\/+)*/, '');

const pathOf = (link: string) => cleanLink(link).split('?')[0] ?? '';

/** Without the place on the page, and without a slash at the end of the path. */
export const cleanLink = (link: string) =>
  link.replace(/#.*/, '').replace(/^([^?]*?)\/+(?=\?|$)/, '$1');
