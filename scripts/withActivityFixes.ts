import {
  AndroidConfig,
  CodeGenerator,
  type ConfigPlugin,
  withMainActivity,
} from 'expo/config-plugins';

/** Fixes how the Android app handles links, notifications and errors in native code. */
const withActivityFixes: ConfigPlugin = (config) =>
  withMainActivity(config, ({ modResults, ...rest }) => {
    const withImport = AndroidConfig.CodeMod.addImports(
      modResults.contents,
      ['android.content.Intent', 'expo.modules.notifications.notifications.NotificationManager'],
      false,
    );
    const contents = [discardStaleIntent, keepNewIntent, restartAfterErrors].reduce(
      (src, { tag, anchor, newSrc }) =>
        CodeGenerator.mergeContents({ src, tag, anchor, offset: 1, newSrc, comment: '    //' })
          .contents,
      withImport,
    );
    return { ...rest, modResults: { ...modResults, contents } };
  });

/** After being stopped in the background, the app would open the last link or notification again. */
const discardStaleIntent = {
  tag: 'forget-old-links',
  anchor: /override fun onCreate\(/,
  newSrc: `\
    val isFromHistory = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) intent = Intent(Intent.ACTION_MAIN)`,
};

/** The app would miss a link or notification that arrives before the activity has loaded React Native. */
const keepNewIntent = {
  tag: 'keep-new-links',
  anchor: /class MainActivity/,
  newSrc: `\
  override fun onNewIntent(intent: Intent) {
    super.onNewIntent(intent)
    if (reactDelegate?.currentReactContext != null) return
    setIntent(intent)
    val extras = intent.extras ?: return
    if (extras.containsKey("google.message_id")) {
      NotificationManager.onNotificationResponseFromExtras(extras)
    }
  }`,
};

/**
 * An error in native code stops React Native, but leaves the app open with an empty page. Restarts it when the customer
 * returns to the app, instead of requiring a force stop.
 */
const restartAfterErrors = {
  tag: 'restart-after-errors',
  anchor: /class MainActivity/,
  newSrc: `\
  override fun onRestart() {
    super.onRestart()
    if (reactHost?.currentReactContext == null) recreate()
  }`,
};

export default withActivityFixes;
