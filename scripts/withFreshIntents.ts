import {
  AndroidConfig,
  CodeGenerator,
  type ConfigPlugin,
  withMainActivity,
} from 'expo/config-plugins';

/**
 * Android starts an app that it has ended in the background with the link or the notification that
 * once opened it, and tells of a new one before the app can hear of it.
 */
const withFreshIntents: ConfigPlugin = (config) =>
  withMainActivity(config, ({ modResults, ...rest }) => {
    const withImport = AndroidConfig.CodeMod.addImports(
      modResults.contents,
      ['android.content.Intent', 'expo.modules.notifications.notifications.NotificationManager'],
      false,
    );
    const contents = [forgetOld, keepNew].reduce(
      (src, { tag, anchor, offset, newSrc }) =>
        CodeGenerator.mergeContents({ src, tag, anchor, offset, newSrc, comment: '    //' })
          .contents,
      withImport,
    );
    return { ...rest, modResults: { ...modResults, contents } };
  });

const forgetOld = {
  tag: 'forget-old-links',
  anchor: /override fun onCreate\(/,
  offset: 1,
  newSrc: `\
    val isFromHistory = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) intent = Intent(Intent.ACTION_MAIN)`,
};

const keepNew = {
  tag: 'keep-new-links',
  anchor: /class MainActivity/,
  offset: 1,
  newSrc: `\
  override fun onNewIntent(intent: Intent) {
    super.onNewIntent(intent)
    if (reactHost?.currentReactContext != null) return
    setIntent(intent)
    val extras = intent.extras ?: return
    if (extras.containsKey("google.message_id")) {
      NotificationManager.onNotificationResponseFromExtras(extras)
    }
  }`,
};

export default withFreshIntents;
