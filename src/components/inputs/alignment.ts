import { localisation } from '#/platform/localisation';

/** Unlike text, inputs aren’t mirrored in right-to-left layouts. */
export const inputTextAlign = localisation.isRightToLeft ? 'right' : 'left';

/** Codes and numbers run from left to right in every language. */
export const ltrFlexDirection = localisation.isRightToLeft ? 'row-reverse' : 'row';
