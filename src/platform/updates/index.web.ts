/** A page is the latest when it is loaded. */
export const updateOnForeground = () => {};

/** The address of a page tells the next run enough. */
export const beforeRestart = (_task: () => Promise<void>) => {};

/** Nothing goes on after it: the page is still there for a moment. */
export const restart = () => new Promise<void>(() => window.location.reload());

/**
 * Begins anew if the site has had a release since this page was loaded. Tells whether it does. Each
 * release is tried once: what is kept on the way here may bring the old page again.
 */
export async function reloadIfOutdated(): Promise<boolean> {
  const latest = mainScript(await latestPage());
  if (!latest || latest === mainScript(document.body.innerHTML)) return false;
  if (sessionStorage.getItem(STARTED) === latest) return false;
  sessionStorage.setItem(STARTED, latest);
  await restart();
  return true;
}

const STARTED = 'startedRelease';

/** Its name changes with every part of the app. */
const mainScript = (page: string) => /index-[0-9a-f]{32}\.js/.exec(page)?.[0];

async function latestPage(): Promise<string> {
  try {
    return await (await fetch('/', { cache: 'no-store' })).text();
  } catch {
    return '';
  }
}
