import type { Text } from './types';

/**
 * The whole shop: one state behind every service. Each part keeps its records with `part`, so
 * that a new part needs no change here.
 *
 *   const carts = part(() => new Map<string, Cart>());
 *   carts(shop).get(id);
 */
export interface Shop {
  /** The shop's clock; tests turn it forward. */
  now(): Date;
  turnClock(milliseconds: number): void;
  /** For whoever watches the shop run. */
  log(text: string): void;
  /** Opens again as on the first day. */
  reset(): void;
  parts: Map<object, unknown>;
}

export function createShop(log: Shop['log'] = () => {}): Shop {
  let ahead = 0;
  const parts = new Map<object, unknown>();
  return {
    now: () => new Date(Date.now() + ahead),
    turnClock: (milliseconds) => void (ahead += milliseconds),
    log,
    reset() {
      ahead = 0;
      parts.clear();
    },
    parts,
  };
}

/** Records that begin as `create` makes them, once for each shop. */
export function part<T>(create: (shop: Shop) => T): (shop: Shop) => T {
  return (shop) => {
    if (!shop.parts.has(create)) shop.parts.set(create, create(shop));
    return shop.parts.get(create) as T;
  };
}

/** The shop says no, in words that the shopper's app is told. Any other error stays inside. */
export class Refusal extends Error {
  constructor(
    private readonly words: string | Text,
    readonly status = 400,
  ) {
    super(typeof words === 'string' ? words : words.en);
  }

  in(language: keyof Text): string {
    return typeof this.words === 'string' ? this.words : this.words[language];
  }
}

export const UNAUTHORIZED = 'Unauthorized request, Please login and try again';
