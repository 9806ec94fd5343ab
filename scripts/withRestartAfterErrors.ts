import { CodeGenerator, type ConfigPlugin, withMainActivity } from 'expo/config-plugins';

/**
 * An error in native code stops React Native on Android, but leaves the app open with an empty page. Restarts it when
 * the customer returns to the app, instead of requiring a force stop.
 */
const withRestartAfterErrors: ConfigPlugin = (config) =>
  withMainActivity(config, ({ modResults, ...rest }) => {
    const { contents } = CodeGenerator.mergeContents({
      src: modResults.contents,
      tag: 'restart-after-errors',
      anchor: /class MainActivity/,
      offset: 1,
      newSrc: `\
  override fun onRestart() {
    super.onRestart()
    if (reactHost?.currentReactContext == null) recreate()
  }`,
      comment: '    //',
    });
    return { ...rest, modResults: { ...modResults, contents } };
  });

export default withRestartAfterErrors;
