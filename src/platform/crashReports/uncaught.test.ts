import { queueRecord } from '#/platform/collector';
import { restart } from '#/platform/updates';

import { crashReports } from '.';

jest.mock('#/platform/updates', () => ({ restart: jest.fn() }));

test('an uncaught error is reported, and neither closes nor restarts the app', async () => {
  jest.useFakeTimers();
  const closeApp = jest.fn();
  ErrorUtils.setGlobalHandler(closeApp);
  // In development, errors are on screen.
  Object.assign(globalThis, { __DEV__: false });
  crashReports.start();

  ErrorUtils.getGlobalHandler()(new Error('The map has no size'), true);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(queueRecord).toHaveBeenCalledWith(
    'crash',
    expect.objectContaining({ message: 'The map has no size' }),
  );
  expect(closeApp).not.toHaveBeenCalled();
  expect(restart).not.toHaveBeenCalled();
});
