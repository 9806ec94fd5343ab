import { Linking } from 'react-native';

export type Permission = 'camera' | 'location';

export const permissions = {
  /** Android only, where web views can only use permissions that the app has. */
  async request(_permissions: Permission[]) {},

  /** Whether `openSettings` is supported. */
  hasSettings: true,
  /** Opens the app’s page in the system settings. */
  openSettings: () => Linking.openSettings(),
};
