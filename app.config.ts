import { existsSync, readFileSync } from 'node:fs';

import type { ExpoConfig } from 'expo/config';

import { version } from './package.json';
import local from './settings.json';

const { CONFIGURATION, LOCAL_SHOP, NODE_ENV = '' } = process.env;
const isForTrying =
  LOCAL_SHOP || CONFIGURATION === 'Debug' || ['development', 'test'].includes(NODE_ENV);

/**
 * A release has a file of its own, which Xcode, Gradle, updates and the browser's build all read. The
 * local shop and development do with `settings.json`, of which the environment may replace any.
 */
const ownFile = 'settings.release.json';
const given =
  !isForTrying && existsSync(ownFile) ? JSON.parse(readFileSync(ownFile, 'utf8')) : process.env;

const settings = Object.fromEntries(
  Object.entries(local).map(([name, value]) => [name, given[name] ?? value]),
) as typeof local;

const addressIn = (setting: string) => setting.replace('{backend}', settings.BACKEND_URL);

/** Links to the retailer's site and those of its adverts open the app. */
const linkedSites = [settings.BASE_URL, settings.ATTRIBUTION_LINK_URL].map(
  (setting) => new URL(addressIn(setting)),
);

const hostsOf = (sites: URL[]) =>
  sites.filter(({ protocol }) => protocol === 'https:').map(({ hostname }) => hostname);

/** What a phone says when the app first asks for something. */
const reasons = {
  camera: {
    en: 'Scan barcodes and add photos to your reviews and returns.',
    ar: 'امسح رموز المنتجات وأضف صوراً إلى تقييماتك ومرتجعاتك.',
  },
  photos: {
    en: 'Add photos to your reviews and returns.',
    ar: 'أضف صوراً إلى تقييماتك ومرتجعاتك.',
  },
  location: {
    en: 'Find your address and see how soon we can deliver.',
    ar: 'اعثر على عنوانك واعرف متى يمكننا التوصيل إليه.',
  },
  motion: {
    en: 'This app doesn’t use motion data.',
    ar: 'لا يستخدم هذا التطبيق بيانات الحركة.',
  },
  tracking: {
    en: 'See offers and ads that match your interests.',
    ar: 'شاهد عروضاً وإعلانات تناسب ما تبحث عنه.',
  },
};

/** Sends what reports of this build are read with. */
const [organization, project] = settings.CRASH_REPORT_PROJECT.split('/');
const crashReports: ExpoConfig['plugins'] = settings.DSN
  ? [['@sentry/react-native/expo', { organization, project }]]
  : [];

const font = (file: string) => `./src/assets/fonts/${file}.ttf`;

/** Android knows a family by the name that styles use, and takes the nearest of its weights. */
const family = (fontFamily: string, files: Record<number, string>) => ({
  fontFamily,
  fontDefinitions: Object.entries(files).map(([weight, file]) => ({
    path: font(file),
    weight: Number(weight),
  })),
});

const config: ExpoConfig = {
  name: 'Velmora Home',
  slug: 'velmora-home',
  version,
  // Newer scripts go to installed apps of the same version: raise it whenever native parts change.
  runtimeVersion: { policy: 'appVersion' },
  updates: settings.UPDATES_URL
    ? {
        url: addressIn(settings.UPDATES_URL),
        // The app looks for them itself; without it, only after a script that could not start.
        checkAutomatically: 'ON_ERROR_RECOVERY',
        // Phones run only what was signed with its key.
        ...(settings.UPDATES_CERTIFICATE && {
          codeSigningCertificate: settings.UPDATES_CERTIFICATE,
          codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
        }),
      }
    : { enabled: false },
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  scheme: ['dovuziroroz', 'zivovudaridevavid'],
  platforms: ['ios', 'android', 'web'],
  locales: {
    ar: {
      ios: {
        NSCameraUsageDescription: reasons.camera.ar,
        NSPhotoLibraryUsageDescription: reasons.photos.ar,
        NSLocationWhenInUseUsageDescription: reasons.location.ar,
        NSMotionUsageDescription: reasons.motion.ar,
        NSUserTrackingUsageDescription: reasons.tracking.ar,
      },
    },
  },
  icon: './src/assets/icon.png',
  ios: {
    bundleIdentifier: 'com.velmorahome.shop',
    buildNumber: settings.BUILD_NUMBER,
    appleTeamId: settings.APPLE_TEAM || undefined,
    supportsTablet: false,
    usesAppleSignIn: true,
    config: { usesNonExemptEncryption: false },
    entitlements: settings.APPLE_PAY_MERCHANTS
      ? { 'com.apple.developer.in-app-payments': settings.APPLE_PAY_MERCHANTS.split(',') }
      : undefined,
    associatedDomains: hostsOf(linkedSites).map((host) => `applinks:${host}`),
  },
  android: {
    package: 'com.velmorahome.shop',
    versionCode: Number(settings.BUILD_NUMBER),
    // Push messages come through this account alone.
    googleServicesFile: settings.GOOGLE_SERVICES_FILE || undefined,
    blockedPermissions: [
      // Only the development tools draw over other apps.
      'android.permission.SYSTEM_ALERT_WINDOW',
      // A package brings it along; nothing reads the number that adverts know a phone by.
      'com.google.android.gms.permission.AD_ID',
    ],
    adaptiveIcon: {
      foregroundImage: './src/assets/adaptive-icon.png',
      backgroundColor: '#1F3337',
    },
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: linkedSites.map(({ protocol, hostname, port, pathname }) => ({
          scheme: protocol.replace(':', ''),
          host: hostname,
          ...(port && { port }),
          pathPrefix: pathname,
        })),
      },
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: './src/assets/favicon.png' },
  plugins: [
    // The first moment of the film that follows it: the mark is as large and stands in its place.
    [
      'expo-splash-screen',
      { image: './src/assets/splash.png', imageWidth: 200, backgroundColor: '#F7F2E8' },
    ],
    [
      'expo-font',
      {
        // iPhones read names and weights from the files.
        ios: {
          fonts: [
            'Gilroy-Light',
            'Gilroy-Regular',
            'Gilroy-Medium',
            'Gilroy-SemiBold',
            'Gilroy-Bold',
            'Almarai-Light',
            'Almarai-Regular',
            'Almarai-Bold',
          ].map(font),
        },
        android: {
          fonts: [
            family('Gilroy-Light', { 300: 'Gilroy-Light' }),
            family('Gilroy-medium', {
              400: 'Gilroy-Regular',
              600: 'Gilroy-SemiBold',
              700: 'Gilroy-Bold',
            }),
            family('Gilroy-Bold', { 700: 'Gilroy-Bold' }),
            family('Almarai-Light', { 300: 'Almarai-Light' }),
            family('Almarai-Regular', { 400: 'Almarai-Regular', 700: 'Almarai-Bold' }),
            family('Almarai-Bold', { 700: 'Almarai-Bold' }),
            // The plugin would take it for the family that differs by one capital letter.
            font('Gilroy-Medium'),
          ],
        },
      },
    ],
    // It must not be told `supportsRTL`: that would reset the direction chosen in the app at each
    // start.
    ['expo-localization', { supportedLocales: ['en', 'ar'] }],
    ['expo-secure-store', { faceIDPermission: false }],
    [
      'expo-camera',
      {
        cameraPermission: reasons.camera.en,
        microphonePermission: false,
        recordAudioAndroid: false,
      },
    ],
    [
      'expo-image-picker',
      {
        cameraPermission: reasons.camera.en,
        microphonePermission: false,
        photosPermission: reasons.photos.en,
      },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: reasons.location.en,
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        // The store refuses an app without it, because a package could ask.
        motionUsagePermission: reasons.motion.en,
      },
    ],
    [
      'react-native-maps',
      {
        iosGoogleMapsApiKey: settings.GOOGLE_MAPS_IOS_KEY,
        androidGoogleMapsApiKey: settings.GOOGLE_MAPS_ANDROID_KEY,
      },
    ],
    ['expo-tracking-transparency', { userTrackingPermission: reasons.tracking.en }],
    'expo-apple-authentication',
    './scripts/withReleaseSettings.ts',
    ...crashReports,
    [
      './scripts/withPrivacyManifest.ts',
      { trackingHosts: hostsOf([new URL(addressIn(settings.TRACKING_URL))]) },
    ],
    './scripts/withFreshIntents.ts',
    './scripts/withSceneDelegate.ts',
    './scripts/withReleaseSigning.ts',
    [
      'expo-notifications',
      {
        // Android shows its shape alone.
        icon: './src/assets/notification-icon.png',
        color: '#1F3337',
        defaultChannel: 'default',
      },
    ],
  ],
  experiments: { reactCompiler: true },
  extra: { settings },
};

export default config;
