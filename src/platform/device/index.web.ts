import Constants from 'expo-constants';

import { randomId } from '#/platform/random/randomId';

const { userAgent } = navigator;
const version = Constants.expoConfig?.version ?? '';

export const device = {
  os: (/iPhone|iPad|iPod|Macintosh/.test(userAgent) ? 'ios' : 'android') as 'ios' | 'android',
  osVersion: /(?:Android|OS X|OS) ([\d._]+)/.exec(userAgent)?.[1]?.replaceAll('_', '.') ?? '',
  appVersion: version,
  appId: '',
  buildNumber: version,
  model: 'Browser',
  /** Safari and Firefox don’t report it, so they count as having enough. */
  memoryInGb: (navigator as { deviceMemory?: number }).deviceMemory ?? Infinity,
  isTablet: false,

  async uniqueId(): Promise<string> {
    const id = localStorage.getItem('deviceId') ?? randomId();
    localStorage.setItem('deviceId', id);
    return id;
  },
};
