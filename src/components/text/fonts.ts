/** Native builds bundle the fonts listed in `app.config.ts`. */
export const loadFonts = () => {};
