export interface Cookie {
  name: string;
  value: string;
}

/** Cookies for web views, which keep the customer signed in on the retailer’s site. */
export interface Cookies {
  /** Sets the cookie for the whole site of the URL. */
  set(url: string, cookie: Cookie): Promise<void>;
  clearAll(): Promise<void>;
}
