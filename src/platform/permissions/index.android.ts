import { Linking, PermissionsAndroid } from 'react-native';

import type { Permission } from './index';

const { CAMERA, ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION } = PermissionsAndroid.PERMISSIONS;

const names = {
  camera: [CAMERA],
  location: [ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION],
};

export const permissions = {
  async request(requested: Permission[]) {
    await PermissionsAndroid.requestMultiple(requested.flatMap((permission) => names[permission]));
  },

  hasSettings: true,
  openSettings: () => Linking.openSettings(),
};
