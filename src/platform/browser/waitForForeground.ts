import { appState } from '#/platform/appState';
import { isWebPage } from '#/platform/links';

/** Resolves when the app returns to the foreground. */
export const waitForForeground = () =>
  new Promise<void>((resolve) => {
    const unsubscribe = appState.subscribe(() => {
      if (appState.current() !== 'active') return;
      unsubscribe();
      resolve();
    });
  });

/** URLs from page content could otherwise launch other apps. */
export function assertWebUrl(url: string) {
  if (!isWebPage(url)) throw new Error('Only http and https URLs can be opened');
}
