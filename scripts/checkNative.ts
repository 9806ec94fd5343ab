/**
 * Checks the generated native projects for settings whose absence wouldn’t fail the build. Run it in the
 * project folder, with the settings used for `expo prebuild`.
 */
import { readFileSync } from 'node:fs';

import { getConfig } from 'expo/config';

const { exp: app } = getConfig(process.cwd());
const { ios = {}, android = {}, updates, version } = app;
const settings: Record<string, string> = app.extra?.settings;

const iosProject = 'ios/VelmoraHome';
const androidMain = 'android/app/src/main';
const androidCode = `${androidMain}/java/${android.package?.replaceAll('.', '/')}`;

/** Font names used in styles. One of them differs between the platforms. */
const fonts = readFileSync('src/core/constants/fonts.ts', 'utf8').match(/[A-Z]\w+-\w+(?=')/g) ?? [];
const getFontsExcept = (...names: string[]) => fonts.filter((name) => !names.includes(name));

/** Texts that each file has to contain. */
const requiredTexts: Record<string, (string | undefined)[]> = {
  [`${iosProject}/Info.plist`]: [
    ...[app.scheme ?? []].flat(),
    '<string>com.googleusercontent.apps.',
    ...getFontsExcept('Gilroy-medium').map((name) => `${name}.ttf`),
    `<string>${version}</string>`,
    `<string>${ios.buildNumber}</string>`,
    '<string>SceneDelegate</string>',
    'NSMotionUsageDescription',
    'NSMicrophoneUsageDescription',
    'NSPhotoLibraryAddUsageDescription',
  ],
  [`${iosProject}/AppDelegate.swift`]: [
    'class AppDelegate: ExpoAppDelegate, ExpoReactNativeFactoryProvider {',
    'GMSServices.provideAPIKey',
  ],
  [`${iosProject}/SceneDelegate.swift`]: ['@objc(SceneDelegate)'],
  [`${iosProject}/VelmoraHome.entitlements`]: [
    'com.apple.developer.applesignin',
    'aps-environment',
    ...(ios.associatedDomains ?? []),
    ...Object.values(ios.entitlements ?? {}).flat(),
  ],
  [`${iosProject}/Supporting/Expo.plist`]: [
    updates?.url,
    `<string>${version}</string>`,
    'BEGIN CERTIFICATE',
  ],
  [`${iosProject}/PrivacyInfo.xcprivacy`]: [
    ...(ios.privacyManifests?.NSPrivacyTrackingDomains ?? [undefined]),
    'NSPrivacyCollectedDataTypeEmailAddress',
  ],
  'ios/VelmoraHome.xcodeproj/project.pbxproj': [
    'PrivacyInfo.xcprivacy in Resources',
    `DEVELOPMENT_TEAM = ${ios.appleTeamId}`,
    // This command rejects the settings of the local backend.
    'export:embed',
    'sentry-xcode.sh',
  ],

  [`${androidMain}/AndroidManifest.xml`]: [
    ...[app.scheme ?? []].flat().map((scheme) => `android:scheme="${scheme}"`),
    ...(ios.associatedDomains ?? []).map((link) => `android:host="${link.split(':')[1]}"`),
    'android:autoVerify="true"',
    updates?.url,
    'BEGIN CERTIFICATE',
    'android.gms.permission.AD_ID" tools:node="remove"',
    'android.permission.RECORD_AUDIO" tools:node="remove"',
  ],
  'android/gradle.properties': ['android.enableMinifyInReleaseBuilds=false'],
  [`${androidMain}/res/values/strings.xml`]: [
    `"expo_runtime_version" translatable="false">${version}<`,
  ],
  'android/app/build.gradle': [
    `versionCode ${android.versionCode}\n`,
    `versionName "${version}"`,
    'signingConfig signingConfigs.release',
    'export:embed',
    'sentry.gradle',
    "environment 'CONFIGURATION'",
  ],
  [`${androidCode}/MainApplication.kt`]: [
    'override fun isOneShot() = true',
    ...getFontsExcept('Gilroy-Regular', 'Gilroy-Medium').map(
      (name) => `addCustomFont(this, "${name}"`,
    ),
  ],
  [`${androidMain}/assets/fonts/Gilroy-Medium.ttf`]: [],
  [`${androidCode}/MainActivity.kt`]: [
    'LAUNCHED_FROM_HISTORY',
    'setIntent(intent)',
    'NotificationManager.onNotificationResponseFromExtras(extras)',
    'recreate()',
  ],
  'ios/settings.json': [settings.KORVA_GRAPHQL_ENDPOINT],
  'android/settings.json': [settings.KORVA_GRAPHQL_ENDPOINT],
};

/** URLs and keys of the local backend, and code that opens a window without a scene. */
const forbidden = /localhost|LocalShop|UIWindow\(|startReactNative/;

const problems = Object.entries(requiredTexts).flatMap(([file, texts]) => {
  const content = readFileSync(file, 'utf8');
  const [found] = forbidden.exec(content) ?? [];
  return [
    ...texts
      .filter((text) => !text || !content.includes(text))
      .map((text) => `${file} lacks ${text ?? 'a setting'}`),
    ...(found ? [`${file} still has ${found}`] : []),
  ];
});
for (const line of problems) console.error(line);
process.exit(problems.length > 0 ? 1 : 0);
