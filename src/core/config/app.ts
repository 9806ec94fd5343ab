export const AppIdentity = {
  name: 'zivovudaridevavid',
  displayName: 'dadiruzivizaruvuvarorar',
};

/** Storage key of the persisted part of the Redux state. */
export const STORE_PERSIST_KEY = 'service-provider';
