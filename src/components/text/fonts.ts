/** Phones have the fonts built in: `app.config.ts` names the files. */
export const loadFonts = () => {};
