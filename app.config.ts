import type { ExpoConfig } from 'expo/config';

import defaults from './settings.json';

/** Every build setting may be given by the environment; `settings.json` serves the local shop. */
const settings = Object.fromEntries(
  Object.entries(defaults).map(([name, value]) => [name, process.env[name] ?? value]),
);

const config: ExpoConfig = {
  name: 'Velmora Home',
  slug: 'velmora-home',
  version: '3.2.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  scheme: ['dovuziroroz', 'zivovudaridevavid'],
  platforms: ['ios', 'android', 'web'],
  ios: { bundleIdentifier: 'com.velmorahome.shop', supportsTablet: false },
  android: { package: 'com.velmorahome.shop' },
  web: { bundler: 'metro', output: 'single' },
  experiments: { reactCompiler: true },
  extra: { settings },
};

export default config;
