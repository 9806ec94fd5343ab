import { SCREEN_SETTINGS } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import type { RawScreenSettings } from '#/core/settings/types';
import { store } from '#/core/store';
import { setBuiltInTexts, setScreenSettings } from '#/core/store/screen';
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

/** What the settings leave out, or all of it where none come, is told in the shopper's language too. */
export async function loadBuiltInTexts() {
  const isArabic = store.getState().auth.language === 'ar';
  const texts = isArabic ? (await import('#/core/settings/arabic')).arabic : {};
  store.dispatch(setBuiltInTexts(texts));
}

const show = (settings: RawScreenSettings) =>
  store.dispatch(setScreenSettings({ ...settings, country: store.getState().auth.country }));
