/** Browsers always load the latest release. */
export const isInstalledFromStore = false;

export const updateOnForeground = () => {};

/** In browsers, the URL contains the state that has to survive a reload. */
export const beforeRestart = (_task: () => Promise<void>) => {};

/** Never resolves, because the current page keeps running for a moment. */
export const restart = () => new Promise<void>(() => window.location.reload());

/**
 * Reloads the page if there’s a newer release, and returns whether it does. Only tries once per release,
 * because a cache may return the old page again.
 */
export async function reloadIfOutdated(): Promise<boolean> {
  const latest = getMainScript(await fetchPage());
  if (!latest || latest === getMainScript(document.body.innerHTML)) return false;
  if (sessionStorage.getItem(RELOADED_RELEASE_KEY) === latest) return false;
  sessionStorage.setItem(RELOADED_RELEASE_KEY, latest);
  await restart();
  return true;
}

const RELOADED_RELEASE_KEY = 'startedRelease';

/** The main script’s file name contains a hash of the whole app. */
const getMainScript = (page: string) => /index-[0-9a-f]{32}\.js/.exec(page)?.[0];

async function fetchPage(): Promise<string> {
  try {
    return await (await fetch('/', { cache: 'no-store' })).text();
  } catch {
    return '';
  }
}
