import { type ConfigPlugin, withAppBuildGradle } from 'expo/config-plugins';

/**
 * Signs Android releases with the key from the build machine’s Gradle properties. The generated project
 * would use the debug key.
 */
const withReleaseSigning: ConfigPlugin = (config) =>
  withAppBuildGradle(config, ({ modResults, ...rest }) => {
    const { contents } = modResults;
    if (contents.includes('releaseKeyFile')) return { ...rest, modResults };
    const updated = contents
      .replace(/signingConfigs \{\n/, `$&${releaseSigningConfig}`)
      .replace(/(\n {8}release \{[^}]*?signingConfig signingConfigs\.)debug/, '$1release');
    if (!updated.includes(releaseSigningConfig) || !updated.includes('signingConfigs.release')) {
      throw new Error('Could not set the signing config of releases in android/app/build.gradle');
    }
    return { ...rest, modResults: { ...modResults, contents: updated } };
  });

const releaseSigningConfig = `\
        release {
            storeFile file(findProperty('releaseKeyFile') ?: 'debug.keystore')
            storePassword findProperty('releaseKeyPassword') ?: 'android'
            keyAlias findProperty('releaseKeyAlias') ?: 'androiddebugkey'
            keyPassword findProperty('releaseKeyPassword') ?: 'android'
        }
`;

export default withReleaseSigning;
