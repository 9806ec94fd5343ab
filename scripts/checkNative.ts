/**
 * Looks through the generated native projects for what a release would lack without a word. It runs
 * in the folder where they are, with the settings that they were generated with.
 */
import { readFileSync } from 'node:fs';

import { getConfig } from 'expo/config';

const { exp: app } = getConfig(process.cwd());
const { ios = {}, android = {}, updates, version } = app;
const settings: Record<string, string> = app.extra?.settings;

const apple = 'ios/VelmoraHome';
const main = 'android/app/src/main';
const code = `${main}/java/${android.package?.replaceAll('.', '/')}`;

/** The fonts that styles name: one of them is called otherwise on Android. */
const fonts = readFileSync('src/core/constants/fonts.ts', 'utf8').match(/[A-Z]\w+-\w+(?=')/g) ?? [];
const allBut = (...names: string[]) => fonts.filter((name) => !names.includes(name));

/** What has to stand in which file. */
const expected: Record<string, (string | undefined)[]> = {
  [`${apple}/Info.plist`]: [
    ...[app.scheme ?? []].flat(),
    ...allBut('Gilroy-medium').map((name) => `${name}.ttf`),
    `<string>${version}</string>`,
    `<string>${ios.buildNumber}</string>`,
    '$(PRODUCT_MODULE_NAME).SceneDelegate',
    'NSMotionUsageDescription',
  ],
  [`${apple}/AppDelegate.swift`]: [
    'class AppDelegate: ExpoAppDelegate, ExpoReactNativeFactoryProvider {',
    'class SceneDelegate: ExpoAppSceneDelegate {}',
    'GMSServices.provideAPIKey',
  ],
  [`${apple}/VelmoraHome.entitlements`]: [
    'com.apple.developer.applesignin',
    'aps-environment',
    ...(ios.associatedDomains ?? []),
    ...Object.values(ios.entitlements ?? {}).flat(),
  ],
  [`${apple}/Supporting/Expo.plist`]: [
    updates?.url,
    `<string>${version}</string>`,
    'BEGIN CERTIFICATE',
  ],
  [`${apple}/PrivacyInfo.xcprivacy`]: [
    ...(ios.privacyManifests?.NSPrivacyTrackingDomains ?? [undefined]),
    'NSPrivacyCollectedDataTypeEmailAddress',
  ],
  'ios/VelmoraHome.xcodeproj/project.pbxproj': [
    'PrivacyInfo.xcprivacy in Resources',
    `DEVELOPMENT_TEAM = ${ios.appleTeamId}`,
    // It refuses the settings of the local shop.
    'export:embed',
    'sentry-xcode.sh',
  ],

  [`${main}/AndroidManifest.xml`]: [
    ...[app.scheme ?? []].flat().map((scheme) => `android:scheme="${scheme}"`),
    ...(ios.associatedDomains ?? []).map((link) => `android:host="${link.split(':')[1]}"`),
    'android:autoVerify="true"',
    updates?.url,
    'BEGIN CERTIFICATE',
    'android.gms.permission.AD_ID" tools:node="remove"',
  ],
  [`${main}/res/values/strings.xml`]: [`"expo_runtime_version">${version}<`],
  'android/app/build.gradle': [
    `versionCode ${android.versionCode}\n`,
    `versionName "${version}"`,
    'signingConfig signingConfigs.release',
    'export:embed',
    'sentry.gradle',
  ],
  [`${code}/MainApplication.kt`]: allBut('Gilroy-Regular', 'Gilroy-Medium').map(
    (name) => `addCustomFont(this, "${name}"`,
  ),
  [`${main}/assets/fonts/Gilroy-Medium.ttf`]: [],
  [`${code}/MainActivity.kt`]: [
    'LAUNCHED_FROM_HISTORY',
    'setIntent(intent)',
    'NotificationManager.onNotificationResponseFromExtras(extras)',
  ],
  'ios/settings.json': [settings.KORVA_GRAPHQL_ENDPOINT],
  'android/settings.json': [settings.KORVA_GRAPHQL_ENDPOINT],
};

/** What stands nowhere: addresses and keys of the local shop, and a window that no scene opens. */
const unwanted = /localhost|LocalShop|UIWindow\(|startReactNative/;

const wrong = Object.entries(expected).flatMap(([file, texts]) => {
  const content = readFileSync(file, 'utf8');
  const [found] = unwanted.exec(content) ?? [];
  return [
    ...texts
      .filter((text) => !text || !content.includes(text))
      .map((text) => `${file} lacks ${text ?? 'a setting'}`),
    ...(found ? [`${file} still has ${found}`] : []),
  ];
});
for (const line of wrong) console.error(line);
process.exit(wrong.length > 0 ? 1 : 0);
