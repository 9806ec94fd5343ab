import { SCREEN_SETTINGS } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import type { RawScreenSettings } from '#/core/settings/types';
import { store } from '#/core/store';
import { setBuiltInTexts, setScreenSettings } from '#/core/store/screen';
import { wait } from '#/core/wait';
import { getScreensAndSettings } from '#/services/content';

/** Applies the stored settings immediately, and the current ones as soon as they have loaded. */
export async function loadSettings(delayMs = 3000): Promise<void> {
  const { language, country } = store.getState().auth;
  const stored = await SCREEN_SETTINGS.get().catch(logError);
  const isCurrentLanguage = stored?.language === language;
  if (isCurrentLanguage) applySettings(stored);

  if ((await getScreensAndSettings({ language, country })) || isCurrentLanguage) return;

  // Texts in another language are better than none.
  if (stored) applySettings(stored);
  await wait(delayMs);
  return loadSettings(delayMs + 3000);
}

/** Loads the Arabic defaults of texts that the settings lack. */
export async function loadBuiltInTexts() {
  const isArabic = store.getState().auth.language === 'ar';
  const texts = isArabic ? (await import('#/core/settings/arabic')).arabic : {};
  store.dispatch(setBuiltInTexts(texts));
}

const applySettings = (settings: RawScreenSettings) =>
  store.dispatch(setScreenSettings({ ...settings, country: store.getState().auth.country }));
