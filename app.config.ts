import { existsSync, readFileSync } from 'node:fs';

import type { ExpoConfig } from 'expo/config';

import { version } from './package.json';
import localSettings from './settings.json';

/** Xcode and Gradle set `CONFIGURATION`. `NODE_ENV` isn’t reliable: shells and CI servers may set it. */
const { CONFIGURATION, LOCAL_SHOP } = process.env;
const [, , command = ''] = process.argv;
const isDevelopment = !!LOCAL_SHOP || CONFIGURATION === 'Debug' || /^(start|run:)/.test(command);

/**
 * Every release build (Xcode, Gradle, updates and web) reads this file. Development builds use
 * `settings.json`, with overrides from environment variables.
 */
const releaseFile = 'settings.release.json';
const usesReleaseFile = !isDevelopment && existsSync(releaseFile);
const overrides = usesReleaseFile ? JSON.parse(readFileSync(releaseFile, 'utf8')) : process.env;
const isRelease =
  !isDevelopment && (command.startsWith('export') || (command === 'prebuild' && usesReleaseFile));

const settings = Object.fromEntries(
  // JSON values without quotes, such as a build number, are valid, too.
  Object.entries(localSettings).map(([name, value]) => [name, String(overrides[name] ?? value)]),
) as typeof localSettings;

const resolveUrl = (setting: string) => setting.replace(/^\{\w+\}/, settings.BACKEND_URL);

/** Skips invalid URLs: `withReleaseSettings` reports them by name. */
const parseUrls = (...urls: string[]) =>
  urls
    .map(resolveUrl)
    .filter((url) => URL.canParse(url))
    .map((url) => new URL(url));

/** Universal links and app links: the retailer’s site and its campaign links. */
const deepLinkUrls = parseUrls(settings.BASE_URL, settings.ATTRIBUTION_LINK_URL);

/**
 * The shop’s pages have a country and a language in their path. Others have to stay in the browser, such as
 * those that payment providers return to.
 */
const shopPaths = [{ pathPattern: '/../en.*' }, { pathPattern: '/../ar.*' }];

const getHttpsHosts = (urls: URL[]) =>
  urls.filter(({ protocol }) => protocol === 'https:').map(({ hostname }) => hostname);

const permissionTexts = {
  camera: {
    en: 'Scan barcodes and add photos to your reviews and returns.',
    ar: 'امسح رموز المنتجات وأضف صوراً إلى تقييماتك ومرتجعاتك.',
  },
  photos: {
    en: 'Add photos to your reviews and returns.',
    ar: 'أضف صوراً إلى تقييماتك ومرتجعاتك.',
  },
  savePhotos: {
    en: 'Save pictures to your photos.',
    ar: 'احفظ الصور في ألبوم الصور لديك.',
  },
  microphone: {
    en: 'Send us videos with sound.',
    ar: 'أرسل إلينا مقاطع فيديو مع الصوت.',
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

/** Uploads source maps with each build. */
const [organization, project] = settings.CRASH_REPORT_PROJECT.split('/');
const crashReports: ExpoConfig['plugins'] = settings.DSN
  ? [['@sentry/react-native/expo', { organization, project }]]
  : [];

const getFontPath = (file: string) => `./src/assets/fonts/${file}.ttf`;

/** On Android `fontFamily` is the name used in styles, and the closest weight is selected. */
const defineFontFamily = (fontFamily: string, files: Record<number, string>) => ({
  fontFamily,
  fontDefinitions: Object.entries(files).map(([weight, file]) => ({
    path: getFontPath(file),
    weight: Number(weight),
  })),
});

const config: ExpoConfig = {
  name: 'Velmora Home',
  slug: 'velmora-home',
  version,
  // Updates are only installed on the same version, so raise it whenever native code changes.
  runtimeVersion: { policy: 'appVersion' },
  updates: settings.UPDATES_URL
    ? {
        url: resolveUrl(settings.UPDATES_URL),
        // `platform/updates` checks for updates. This covers launches that crash before it can.
        checkAutomatically: 'ON_ERROR_RECOVERY',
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
        NSCameraUsageDescription: permissionTexts.camera.ar,
        NSPhotoLibraryUsageDescription: permissionTexts.photos.ar,
        NSPhotoLibraryAddUsageDescription: permissionTexts.savePhotos.ar,
        NSMicrophoneUsageDescription: permissionTexts.microphone.ar,
        NSLocationWhenInUseUsageDescription: permissionTexts.location.ar,
        NSMotionUsageDescription: permissionTexts.motion.ar,
        NSUserTrackingUsageDescription: permissionTexts.tracking.ar,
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
    infoPlist: {
      // Web pages can save images, and film videos. Without these texts, iOS would close the app.
      NSPhotoLibraryAddUsageDescription: permissionTexts.savePhotos.en,
      UIApplicationSceneManifest: {
        UIApplicationSupportsMultipleScenes: false,
        UISceneConfigurations: {
          UIWindowSceneSessionRoleApplication: [
            {
              UISceneConfigurationName: 'Default Configuration',
              // The class has this name in Objective-C. Expo’s template adds the module’s name, and iOS might
              // not find the class.
              UISceneDelegateClassName: 'SceneDelegate',
            },
          ],
        },
      },
    },
    entitlements: settings.APPLE_PAY_MERCHANTS
      ? { 'com.apple.developer.in-app-payments': settings.APPLE_PAY_MERCHANTS.split(',') }
      : undefined,
    associatedDomains: getHttpsHosts(deepLinkUrls).map((host) => `applinks:${host}`),
  },
  android: {
    package: 'com.velmorahome.shop',
    versionCode: Number(settings.BUILD_NUMBER),
    // Required for push notifications.
    googleServicesFile: settings.GOOGLE_SERVICES_FILE || undefined,
    blockedPermissions: [
      // Only needed by the development tools.
      'android.permission.SYSTEM_ALERT_WINDOW',
      // Added by a dependency. The app doesn’t use the advertising ID.
      'com.google.android.gms.permission.AD_ID',
      // Added by `expo-image-picker`. Only iOS records sound.
      'android.permission.RECORD_AUDIO',
    ],
    adaptiveIcon: {
      foregroundImage: './src/assets/adaptive-icon.png',
      backgroundColor: '#1F3337',
    },
    // One filter for each URL, because Android combines all hosts and paths of a filter.
    intentFilters: deepLinkUrls.map(({ protocol, hostname, port, pathname }) => ({
      action: 'VIEW',
      autoVerify: true,
      category: ['BROWSABLE', 'DEFAULT'],
      data: [{ pathPrefix: pathname }, ...shopPaths].map((path) => ({
        scheme: protocol.replace(':', ''),
        host: hostname,
        ...(port && { port }),
        ...path,
      })),
    })),
  },
  web: { bundler: 'metro', output: 'single', favicon: './src/assets/favicon.png' },
  plugins: [
    // Matches the first frame of the splash video, so that the transition isn’t visible.
    [
      'expo-splash-screen',
      { image: './src/assets/splash.png', imageWidth: 200, backgroundColor: '#F7F2E8' },
    ],
    [
      'expo-font',
      {
        // iOS reads family names and weights from the font files.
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
          ].map(getFontPath),
        },
        android: {
          fonts: [
            defineFontFamily('Gilroy-Light', { 300: 'Gilroy-Light' }),
            defineFontFamily('Gilroy-medium', {
              400: 'Gilroy-Regular',
              600: 'Gilroy-SemiBold',
              700: 'Gilroy-Bold',
            }),
            defineFontFamily('Gilroy-Bold', { 700: 'Gilroy-Bold' }),
            defineFontFamily('Almarai-Light', { 300: 'Almarai-Light' }),
            defineFontFamily('Almarai-Regular', { 400: 'Almarai-Regular', 700: 'Almarai-Bold' }),
            defineFontFamily('Almarai-Bold', { 700: 'Almarai-Bold' }),
            // As a family, it would clash with Gilroy-medium: the plugin ignores case.
            getFontPath('Gilroy-Medium'),
          ],
        },
      },
    ],
    // Don’t set `supportsRTL`: it would reset the layout direction chosen in the app at each launch.
    ['expo-localization', { supportedLocales: ['en', 'ar'] }],
    ['expo-secure-store', { faceIDPermission: false }],
    [
      'expo-camera',
      {
        cameraPermission: permissionTexts.camera.en,
        microphonePermission: permissionTexts.microphone.en,
        recordAudioAndroid: false,
      },
    ],
    [
      'expo-image-picker',
      {
        cameraPermission: permissionTexts.camera.en,
        microphonePermission: permissionTexts.microphone.en,
        photosPermission: permissionTexts.photos.en,
      },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: permissionTexts.location.en,
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        // The App Store requires it because a dependency links the motion API.
        motionUsagePermission: permissionTexts.motion.en,
      },
    ],
    [
      'react-native-maps',
      {
        iosGoogleMapsApiKey: settings.GOOGLE_MAPS_IOS_KEY,
        androidGoogleMapsApiKey: settings.GOOGLE_MAPS_ANDROID_KEY,
      },
    ],
    ['expo-tracking-transparency', { userTrackingPermission: permissionTexts.tracking.en }],
    'expo-apple-authentication',
    ['./scripts/withReleaseSettings.ts', { isRelease }],
    './scripts/withReleaseGradle.ts',
    [
      '@react-native-google-signin/google-signin',
      {
        // The client ID in reverse order.
        iosUrlScheme: `com.googleusercontent.apps.${settings.GOOGLE_IOS_CLIENT_ID.split('.')[0]}`,
      },
    ],
    ...crashReports,
    [
      './scripts/withPrivacyManifest.ts',
      { trackingHosts: getHttpsHosts(parseUrls(settings.TRACKING_URL)) },
    ],
    './scripts/withActivityFixes.ts',
    './scripts/withTextSizeChanges.ts',
    './scripts/withSafeRetries.ts',
    './scripts/withReleaseSigning.ts',
    [
      'expo-notifications',
      {
        // Android only uses the alpha channel.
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
