import { localisation } from '#/platform/localisation';

/** Unlike texts, inputs are not turned with the layout. */
export const inputTextAlign = localisation.isRightToLeft ? 'right' : 'left';

/** Codes and numbers read from left to right in every language. */
export const ltrFlexDirection = localisation.isRightToLeft ? 'row-reverse' : 'row';
