import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { Platform } from 'react-native';

export const device = {
  os: Platform.OS as 'ios' | 'android',
  osVersion: String(Platform.Version),
  appVersion: Application.nativeApplicationVersion ?? '',
  appId: Application.applicationId ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  model: Device.modelName ?? '',
  memoryInGb: (Device.totalMemory ?? 0) / 1024 ** 3,
  isTablet: Device.deviceType === Device.DeviceType.TABLET,

  async uniqueId(): Promise<string> {
    if (Platform.OS === 'android') return Application.getAndroidId();
    return (await Application.getIosIdForVendorAsync()) ?? '';
  },
};
