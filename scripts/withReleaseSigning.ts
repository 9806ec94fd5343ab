import { type ConfigPlugin, withAppBuildGradle } from 'expo/config-plugins';

/**
 * Android signs a release with the key that Gradle's own properties name, on the machine that makes it:
 * the generated project knows only a key for trying.
 */
const withReleaseSigning: ConfigPlugin = (config) =>
  withAppBuildGradle(config, ({ modResults, ...rest }) => {
    const { contents } = modResults;
    if (contents.includes('releaseKeyFile')) return { ...rest, modResults };
    const signed = contents
      .replace(/signingConfigs \{\n/, `$&${releaseKey}`)
      .replace(/(\n {8}release \{[^}]*?signingConfig signingConfigs\.)debug/, '$1release');
    if (!signed.includes(releaseKey) || !signed.includes('signingConfigs.release')) {
      throw new Error('android/app/build.gradle does not sign releases where it is expected to');
    }
    return { ...rest, modResults: { ...modResults, contents: signed } };
  });

const releaseKey = `\
        release {
            storeFile file(findProperty('releaseKeyFile') ?: 'debug.keystore')
            storePassword findProperty('releaseKeyPassword') ?: 'android'
            keyAlias findProperty('releaseKeyAlias') ?: 'androiddebugkey'
            keyPassword findProperty('releaseKeyPassword') ?: 'android'
        }
`;

export default withReleaseSigning;
