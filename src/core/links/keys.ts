/** The id of a landing page, whichever way a link or an editor writes it. */
export const landingPageId = (link: string) => pathOf(link).replace(/^\/*(landing\/+)?/, '');

/** A product's own part of its address. */
export const productUrlKey = (link: string) => pathOf(link).replace(/^\/*([pc]\/+)*/, '');

const pathOf = (link: string) => link.split('?')[0] ?? '';
