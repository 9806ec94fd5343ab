import { PAGE } from '#/core/constants/componentKeys';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { LANGUAGE } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { resetTo } from '#/core/routes';
import { readConfig } from '#/core/settings';
import { store } from '#/core/store';
import { setLanguage } from '#/core/store/auth';
import { wait } from '#/core/wait';
import { localisation } from '#/platform/localisation';
import { restart } from '#/platform/updates';

/** The setting can differ by platform. */
const defaultConfig = { disableRestartPackage: false };

/** Switches the language and restarts the app, because the layout direction is fixed at launch. */
export async function switchLanguage() {
  const language = store.getState().auth.language === 'ar' ? 'en' : 'ar';
  store.dispatch(setLanguage(language));
  localisation.setRightToLeft(language === 'ar');
  // Read at the next launch.
  await LANGUAGE.set(language).catch(logError);
  await wait(100);
  if (readConfig(SCREEN_NAME_HOME, PAGE, defaultConfig).disableRestartPackage) {
    resetTo('SPLASH_SCREEN');
  } else {
    await restart();
  }
}
