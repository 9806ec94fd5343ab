import { palette } from '../theme/palette';

/** The thin border of cards and boxes. */
export const outline = (borderRadius = 4) => ({
  borderWidth: 1,
  borderRadius,
  borderColor: palette.grey_3,
});
