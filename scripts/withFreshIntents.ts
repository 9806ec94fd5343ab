import {
  AndroidConfig,
  CodeGenerator,
  type ConfigPlugin,
  withMainActivity,
} from 'expo/config-plugins';

/**
 * Fixes links and notifications on Android: after being stopped in the background, the app would open the
 * last one again, and it would miss one that arrives before the activity has loaded React Native.
 */
const withFreshIntents: ConfigPlugin = (config) =>
  withMainActivity(config, ({ modResults, ...rest }) => {
    const withImport = AndroidConfig.CodeMod.addImports(
      modResults.contents,
      ['android.content.Intent', 'expo.modules.notifications.notifications.NotificationManager'],
      false,
    );
    const contents = [discardStaleIntent, keepNewIntent].reduce(
      (src, { tag, anchor, offset, newSrc }) =>
        CodeGenerator.mergeContents({ src, tag, anchor, offset, newSrc, comment: '    //' })
          .contents,
      withImport,
    );
    return { ...rest, modResults: { ...modResults, contents } };
  });

const discardStaleIntent = {
  tag: 'forget-old-links',
  anchor: /override fun onCreate\(/,
  offset: 1,
  newSrc: `\
    val isFromHistory = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) intent = Intent(Intent.ACTION_MAIN)`,
};

const keepNewIntent = {
  tag: 'keep-new-links',
  anchor: /class MainActivity/,
  offset: 1,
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

export default withFreshIntents;
