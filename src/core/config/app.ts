/** How the app names itself to the services. */
export const AppIdentity = {
  name: 'zivovudaridevavid',
  displayName: 'dadiruzivizaruvuvarorar',
};

/** Where the device store keeps the part of the state that outlives a run. */
export const STORE_PERSIST_KEY = 'service-provider';
