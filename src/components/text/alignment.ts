/** Phones swap left and right with the layout by themselves. */
export const leftText = { textAlign: 'left' } as const;
export const rightText = { textAlign: 'right' } as const;
