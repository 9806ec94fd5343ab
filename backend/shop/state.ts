import settings from '../../settings.json';
import type { Language, Text } from './types';

/**
 * The state behind all services. Each module defines its own part of it:
 *
 *   const carts = defineState(() => new Map<string, Cart>());
 *   carts(shop).get(id);
 */
export interface Shop {
  /** The simulated time, which tests can advance. */
  now(): Date;
  advanceClock(milliseconds: number): void;
  /** The base URL for links in emails. */
  address: string;
  /** Prints to the server’s console. */
  log(text: string): void;
  /** Restores the initial data and the real time. */
  reset(): void;
  state: Map<object, unknown>;
}

export function createShop({
  address = settings.BACKEND_URL,
  log = () => {},
}: ShopOptions = {}): Shop {
  let clockOffset = 0;
  const shop: Shop = {
    address,
    now: () => new Date(Date.now() + clockOffset),
    advanceClock(milliseconds) {
      clockOffset += milliseconds;
    },
    log,
    /** Replaces the map instead of clearing it: requests in flight may still use the old one. */
    reset() {
      clockOffset = 0;
      shop.state = new Map();
    },
    state: new Map(),
  };
  return shop;
}

export type ShopOptions = Partial<Pick<Shop, 'address' | 'log'>>;

/** Defines a part of the state, created on first access. */
export function defineState<T>(create: (shop: Shop) => T): (shop: Shop) => T {
  return (shop) => {
    if (!shop.state.has(create)) shop.state.set(create, create(shop));
    return shop.state.get(create) as T;
  };
}

/** An error whose message is returned to the app. All others are reported as internal errors. */
export class ApiError extends Error {
  constructor(
    private readonly text: string | Text,
    readonly status = 400,
  ) {
    super(typeof text === 'string' ? text : text.en);
  }

  in(language: Language): string {
    return typeof this.text === 'string' ? this.text : this.text[language];
  }
}

export const UNAUTHORIZED = 'Unauthorized request, Please login and try again';
