import { Linking } from 'react-native';

export type Permission = 'camera' | 'location';

export const permissions = {
  /**
   * Asks for several at once. Only Android needs it: a web page there gets no more than the app
   * has.
   */
  async request(_permissions: Permission[]) {},

  /** Whether there are settings to open. */
  hasSettings: true,
  /** Shows where in the phone's settings a shopper can change an answer. */
  openSettings: () => Linking.openSettings(),
};
