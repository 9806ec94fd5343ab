import { Linking } from 'react-native';

export type Permission = 'camera' | 'location';

export const permissions = {
  /** Asks for several in one go; only Android wants that before a web page may ask. */
  async request(_permissions: Permission[]) {},

  /** Shows where in the phone's settings a shopper can change an answer. */
  openSettings: () => Linking.openSettings(),
};
