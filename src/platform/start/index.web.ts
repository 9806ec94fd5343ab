import { type ComponentType, createElement } from 'react';
import { createRoot } from 'react-dom/client';

// Sets up loading of split bundles.
require('expo/src/Expo.fx');

/** Renders with React DOM, because loading React Native for Web would delay the splash video. */
export function start(root: ComponentType) {
  // Payment providers redirect their iframe to a URL of the app, which only needs that URL.
  if (window.frameElement) return;
  document.body.style.margin = '0';
  createRoot(document.getElementById('root')!).render(createElement(root));
}
