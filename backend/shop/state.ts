import settings from '../../settings.json';
import type { Language, Text } from './types';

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
  advanceClock(milliseconds: number): void;
  /** Where shoppers reach it, for links in mails. */
  address: string;
  /** For whoever watches the shop run. */
  log(text: string): void;
  /** Opens again as on the first day. */
  reset(): void;
  state: Map<object, unknown>;
}

export function createShop({
  address = settings.BACKEND_URL,
  log = () => {},
}: ShopOptions = {}): Shop {
  let ahead = 0;
  const shop: Shop = {
    address,
    now: () => new Date(Date.now() + ahead),
    advanceClock(milliseconds) {
      ahead += milliseconds;
      runScheduledTasks(shop);
    },
    log,
    /** A call that is still under way goes on in the shop that it came to. */
    reset() {
      ahead = 0;
      shop.state = new Map();
    },
    state: new Map(),
  };
  return shop;
}

export type ShopOptions = Partial<Pick<Shop, 'address' | 'log'>>;

/** Records that begin as `create` makes them, once for each shop. */
export function defineState<T>(create: (shop: Shop) => T): (shop: Shop) => T {
  return (shop) => {
    if (!shop.state.has(create)) shop.state.set(create, create(shop));
    return shop.state.get(create) as T;
  };
}

const plans = defineState((): { due: number; work: () => void }[] => []);

/** Does something when the shop's clock has come so far, before anybody is answered. */
export function schedule(shop: Shop, milliseconds: number, work: () => void) {
  plans(shop).push({ due: shop.now().getTime() + milliseconds, work });
}

export function runScheduledTasks(shop: Shop) {
  const now = shop.now().getTime();
  const due = plans(shop).filter((plan) => plan.due <= now);
  for (const plan of due.toSorted((one, other) => one.due - other.due)) {
    plans(shop).splice(plans(shop).indexOf(plan), 1);
    plan.work();
  }
}

/** The shop says no, in words that the shopper's app is told. Any other error stays inside. */
export class ApiError extends Error {
  constructor(
    private readonly words: string | Text,
    readonly status = 400,
  ) {
    super(typeof words === 'string' ? words : words.en);
  }

  in(language: Language): string {
    return typeof this.words === 'string' ? this.words : this.words[language];
  }
}

export const UNAUTHORIZED = 'Unauthorized request, Please login and try again';
