import { defineState } from './state';
import type { Shop } from './state';

/** A text message or email, shown on the /outbox page. */
export interface Message {
  to: string;
  text: string;
  sentAt: Date;
}

export const CUSTOMER_CARE = 'care@velmorahome.example';

export const outbox = defineState((): Message[] => []);

export function send(shop: Shop, to: string, text: string) {
  outbox(shop).unshift({ to, text, sentAt: shop.now() });
  shop.log(`To ${to}: ${text}`);
}
