export interface Cookie {
  name: string;
  value: string;
}

/** The cookies of the retailer's pages, which keep a customer signed in there. */
export interface Cookies {
  /** Sends the cookie with every page of the address's site. */
  set(address: string, cookie: Cookie): Promise<void>;
  clearAll(): Promise<void>;
}
