import { type ConfigPlugin, withAppDelegate, withInfoPlist } from 'expo/config-plugins';

/**
 * iPhones end an app at its launch unless a scene opens its window. Expo brings such a scene, but its
 * project still opens the window as the app launches.
 */
const withSceneDelegate: ConfigPlugin = (config) =>
  withInfoPlist(
    withAppDelegate(config, ({ modResults, ...rest }) => {
      const { contents } = modResults;
      // A project that is generated over an older one.
      if (contents.includes('ExpoReactNativeFactoryProvider')) return { ...rest, modResults };
      return {
        ...rest,
        modResults: { ...modResults, contents: changes.reduce(change, contents) },
      };
    }),
    ({ modResults, ...rest }) => ({
      ...rest,
      modResults: { ...modResults, UIApplicationSceneManifest: manifest },
    }),
  );

interface Change {
  from: string | RegExp;
  to: string;
}

const changes: Change[] = [
  {
    from: 'class AppDelegate: ExpoAppDelegate {',
    to: 'class AppDelegate: ExpoAppDelegate, ExpoReactNativeFactoryProvider {',
  },
  // The scene does both, and hands on the link that the app was opened with.
  {
    from: /#if os\(iOS\) \|\| os\(tvOS\)\n *window = UIWindow\([^#]*startReactNative\([^#]*#endif\n\n/,
    to: '',
  },
  {
    from: 'class ReactNativeDelegate: ',
    to: 'class SceneDelegate: ExpoAppSceneDelegate {}\n\nclass ReactNativeDelegate: ',
  },
];

function change(source: string, { from, to }: Change) {
  if (source.split(from).length !== 2) {
    throw new Error(`iPhones need scenes: AppDelegate.swift does not have "${from}" once`);
  }
  return source.replace(from, to);
}

const manifest = {
  UIApplicationSupportsMultipleScenes: false,
  UISceneConfigurations: {
    UIWindowSceneSessionRoleApplication: [
      {
        UISceneConfigurationName: 'Default Configuration',
        UISceneDelegateClassName: '$(PRODUCT_MODULE_NAME).SceneDelegate',
      },
    ],
  },
};

export default withSceneDelegate;
