import { appState } from '#/platform/appState';
import { isWebPage } from '#/platform/links';

/** Resolves when the app comes to the front again. */
export const waitForForeground = () =>
  new Promise<void>((resolve) => {
    const stop = appState.watch(() => {
      if (appState.current() !== 'active') return;
      stop();
      resolve();
    });
  });

/** Other schemes start other apps, whatever the text of a page asks for. */
export function assertWebUrl(address: string) {
  if (!isWebPage(address)) throw new Error('This is not the address of a web page');
}
