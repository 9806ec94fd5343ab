import { Linking } from 'react-native';

export const permissions = {
  /** Camera and location. Android only, where web pages can only use permissions that the app has. */
  async requestForWebPages() {},

  /** Whether `openSettings` is supported. */
  hasSettings: true,
  /** Opens the app’s page in the system settings. */
  openSettings: () => Linking.openSettings(),
};
