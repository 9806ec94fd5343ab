import { type ComponentType, createElement } from 'react';
import { createRoot } from 'react-dom/client';

import { returnToCheckout } from '#/platform/paymentTab/index.web';
import { passOnRedirect } from '#/platform/socialSignIn/redirects';

// Sets up loading of split bundles.
require('expo/src/Expo.fx.web');

/** Renders with React DOM, because loading React Native for Web would delay the splash video. */
export function start(root: ComponentType) {
  // The card provider redirects its iframe to a URL of the website, and payment pages the phone app’s web view.
  // Both only need that URL.
  if (window.frameElement || 'ReactNativeWebView' in window) return;
  reloadWhenRestored();
  if (passOnRedirect()) return;
  const render = () => {
    preparePage();
    createRoot(document.getElementById('root')!).render(createElement(root));
  };
  if (!returnToCheckout()) return render();
  setTimeout(() => {
    window.stop();
    render();
  }, RETURN_TIMEOUT_MS);
}

/** In case the browser doesn’t go back. */
const RETURN_TIMEOUT_MS = 15_000;

/**
 * Pages from the back/forward cache don’t work reliably. For example, React stops rendering in Firefox, which loses
 * messages that its scheduler has sent while leaving the page.
 */
function reloadWhenRestored() {
  window.addEventListener('pageshow', ({ persisted }) => {
    if (persisted) window.location.reload();
  });
}

function preparePage() {
  const style = document.createElement('style');
  style.textContent = pageStyle;
  document.head.append(style);

  // iPhones zoom into small text fields, and stay zoomed. Customers can still pinch to zoom there, but not on
  // Android.
  if (/iPhone|iPad|Macintosh/.test(navigator.userAgent))
    document.querySelector<HTMLMetaElement>('meta[name=viewport]')!.content += ', maximum-scale=1';
}

/**
 * Hides scrollbars, like on phones. Safari only supports `scrollbar-width` from version 18.2.
 *
 * Windows contrast themes replace all background colours, but no icon colours. Selected options and their icons,
 * pagination dots, progress bars, and black and white icons have to remain visible.
 */
const pageStyle = `
  body { margin: 0 }
  div { scrollbar-width: none }
  div::-webkit-scrollbar { display: none }
  @media (forced-colors: active) {
    [aria-checked=true], [aria-selected=true], [aria-pressed=true] { background-color: Highlight !important }
    div:empty:not(:only-child), [role=progressbar] > div { forced-color-adjust: none }
    svg :is([stroke="#333333"], [stroke="#FFFFFF"]) { stroke: CanvasText }
    svg :is([fill="#333333"], [fill="#FFFFFF"]):not(rect) { fill: CanvasText }
    :is([aria-checked=true], [aria-selected=true], [aria-pressed=true]) :is(img, svg) { background-color: Canvas }
  }`;
