import type { ComponentType } from 'react';

import { OrderSummary } from './summary/OrderSummary';

/**
 * What stands above the cart's lines. A section is given nothing: it reads the store, and draws
 * nothing where it has nothing to show.
 */
export const sectionsAboveLines: Record<string, ComponentType> = {};

export const sectionsBelowLines: Record<string, ComponentType> = {
  summary: () => <OrderSummary isFromCart />,
};

/** What stays at the bottom of the screen, above the button that leads to checkout. */
export const sectionsOfBar: Record<string, ComponentType> = {};
