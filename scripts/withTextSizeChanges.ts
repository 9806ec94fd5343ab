import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/**
 * Lets React Native apply a new text or display size. Android would recreate the activity, which closes an open
 * payment page.
 */
const withTextSizeChanges: ConfigPlugin = (config) =>
  withAndroidManifest(config, ({ modResults, ...rest }) => {
    const { $: attributes } = AndroidConfig.Manifest.getMainActivityOrThrow(modResults);
    const changes = attributes['android:configChanges']?.split('|') ?? [];
    attributes['android:configChanges'] = [...new Set([...changes, 'fontScale', 'density'])].join(
      '|',
    );
    return { ...rest, modResults };
  });

export default withTextSizeChanges;
