import { isRepeated } from './repeated';

/** Lets an overlay close first, because its dialog would be removed together with the live region. */
const OVERLAY_CLOSE_MS = 300;
/** Screen readers only announce changes of a live region that they have already detected. */
const REGION_SETUP_MS = 100;
const REGION_LIFETIME_MS = 5000;

/** Queues a screen reader announcement. */
export function announce(text: string) {
  if (isRepeated(text)) return;
  setTimeout(() => {
    const region = document.createElement('div');
    region.setAttribute('role', 'status');
    // Fixed at the top, so that the browser can’t scroll the page to it.
    region.style.cssText =
      'position: fixed; top: 0; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';
    // The shadow root hides the text from the browser’s find in page.
    const shadowRoot = region.attachShadow({ mode: 'closed' });
    // Screen readers ignore everything outside an open dialog.
    const dialog = [...document.querySelectorAll('dialog:modal')].at(-1);
    (dialog ?? document.body).append(region);
    setTimeout(() => shadowRoot.append(text), REGION_SETUP_MS);
    setTimeout(() => region.remove(), REGION_LIFETIME_MS);
  }, OVERLAY_CLOSE_MS);
}
