import { palette } from '../theme/palette';

export const outline = (borderRadius = 4) => ({
  borderWidth: 1,
  borderRadius,
  borderColor: palette.grey_3,
});
