import { appState } from '#/platform/appState';
import { hasFatalError } from '#/platform/crashReports';
import { localisation } from '#/platform/localisation';
import { restart } from '#/platform/updates';

import { container } from '../container';

/**
 * The language and layout direction are fixed at launch, and fatal errors can leave the app unresponsive. An open
 * payment page mustn’t be closed.
 */
export function restartOnReturn() {
  let previousState = appState.current();
  appState.subscribe(() => {
    const state = appState.current();
    // During an Apple Pay payment, the app is only inactive.
    const isReturning = state === 'active' && previousState === 'background';
    previousState = state;
    if (isReturning && needsRestart() && !isPaymentOpen()) void restart();
  });
}

const needsRestart = () => localisation.hasLanguageChanged() || hasFatalError();

const isPaymentOpen = () =>
  container.isReady() &&
  container.getRootState()?.routes.some(({ name }) => name === 'CreateSummary');
