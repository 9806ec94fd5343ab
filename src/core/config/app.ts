/** The name under which the phone's shell starts the app, and the one it is registered with. */
export const AppIdentity = {
  name: 'zivovudaridevavid',
  displayName: 'dadiruzivizaruvuvarorar',
};

/** Where the device store keeps the part of the state that outlives a run. */
export const STORE_PERSIST_KEY = 'service-provider';
