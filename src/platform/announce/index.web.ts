import { isRepeated } from './repeated';

/** An overlay that was closed by the same press has left by then. */
const OVERLAY_LEAVES_IN = 300;
/** Screen readers read what changes in a region, once they know of it. */
const REGION_IS_KNOWN_IN = 100;
const TEXT_STAYS_FOR = 5000;

/** Reads a text to those who hear the screen, after what is being read already. */
export function announce(text: string) {
  if (isRepeated(text)) return;
  setTimeout(() => {
    const region = document.createElement('div');
    region.role = 'status';
    // At the top, or the page could be scrolled to it.
    region.style.cssText =
      'position: fixed; top: 0; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';
    // Who searches the page finds the text that can be seen, and not this one beside it.
    const inside = region.attachShadow({ mode: 'closed' });
    // Beside an open dialog nothing is read.
    const dialog = [...document.querySelectorAll('dialog:modal')].at(-1);
    (dialog ?? document.body).append(region);
    setTimeout(() => inside.append(text), REGION_IS_KNOWN_IN);
    setTimeout(() => region.remove(), TEXT_STAYS_FOR);
  }, OVERLAY_LEAVES_IN);
}
