import { type ComponentType, createElement } from 'react';
import { createRoot } from 'react-dom/client';

// Loads the parts of the app that come later.
require('expo/src/Expo.fx');

/** Without what React Native adds to a page: the film can do without it. */
export function start(root: ComponentType) {
  document.body.style.margin = '0';
  createRoot(document.getElementById('root')!).render(createElement(root));
}
