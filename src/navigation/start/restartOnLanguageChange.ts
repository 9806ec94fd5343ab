import { appState } from '#/platform/appState';
import { localisation } from '#/platform/localisation';
import { restart } from '#/platform/updates';

import { container } from '../container';

/** The language and layout direction are fixed at launch. An open payment page mustn’t be closed. */
export function restartOnLanguageChange() {
  appState.onForeground(() => {
    if (localisation.hasLanguageChanged() && !isPaymentOpen()) void restart();
  });
}

const isPaymentOpen = () =>
  container.isReady() &&
  container.getRootState()?.routes.some(({ name }) => name === 'CreateSummary');
