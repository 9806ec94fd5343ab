import { SCREEN_SETTINGS } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import type { DeliveredSettings } from '#/core/settings/types';
import { store } from '#/core/store';
import { setScreenSettings } from '#/core/store/screen';
import { wait } from '#/core/wait';
import { getScreensAndSettings } from '#/services/content';

/** Shows the settings of the last run at once, and the fresh ones as soon as they are there. */
export async function loadSettings(pause = 3000): Promise<void> {
  const { language, country } = store.getState().auth;
  const kept = await SCREEN_SETTINGS.get().catch(logError);
  const isInLanguage = kept?.language === language;
  if (isInLanguage) show(kept);

  if ((await getScreensAndSettings({ language, country })) || isInLanguage) return;

  // Texts in another language are better than none.
  if (kept) show(kept);
  await wait(pause);
  return loadSettings(pause + 3000);
}

const show = (settings: DeliveredSettings) =>
  store.dispatch(setScreenSettings({ ...settings, country: store.getState().auth.country }));
