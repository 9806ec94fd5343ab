import { type ConfigPlugin, withAppDelegate, withInfoPlist } from 'expo/config-plugins';

/**
 * Apps built with recent versions of Xcode crash at launch unless they use scenes. Expo includes a scene
 * delegate, but its project template doesn’t use it yet.
 */
const withSceneDelegate: ConfigPlugin = (config) =>
  withInfoPlist(
    withAppDelegate(config, ({ modResults, ...rest }) => {
      const { contents } = modResults;
      // Already changed by an earlier prebuild.
      if (contents.includes('ExpoReactNativeFactoryProvider')) return { ...rest, modResults };
      return {
        ...rest,
        modResults: { ...modResults, contents: changes.reduce(applyChange, contents) },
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
  // The scene delegate opens the window, and handles the launch URL.
  {
    from: /#if os\(iOS\) \|\| os\(tvOS\)\n *window = UIWindow\([^#]*startReactNative\([^#]*#endif\n\n/,
    to: '',
  },
  {
    from: 'class ReactNativeDelegate: ',
    to: 'class SceneDelegate: ExpoAppSceneDelegate {}\n\nclass ReactNativeDelegate: ',
  },
];

function applyChange(source: string, { from, to }: Change) {
  if (source.split(from).length !== 2) {
    throw new Error(`AppDelegate.swift has to contain "${from}" once, to add the scene delegate`);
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
