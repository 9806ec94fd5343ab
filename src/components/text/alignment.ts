/** React Native swaps left and right in right-to-left layouts. */
export const leftText = { textAlign: 'left' } as const;
export const rightText = { textAlign: 'right' } as const;
