import { queueRecord } from '#/platform/collector';
import { restart } from '#/platform/updates';

import { crashReports } from '.';

jest.mock('#/platform/updates', () => ({ restart: jest.fn() }));

test('a fatal error is reported, and restarts the app, unless Expo can still repair the launch', async () => {
  jest.useFakeTimers();
  const failLaunch = jest.fn();
  const error = new Error('The map has no size');
  // In development, errors are on screen.
  Object.assign(globalThis, { __DEV__: false });
  const throwAfter = async (seconds: number, isFatal: boolean) => {
    ErrorUtils.setGlobalHandler(failLaunch);
    crashReports.start();
    await jest.advanceTimersByTimeAsync(seconds * 1000);
    ErrorUtils.getGlobalHandler()(error, isFatal);
    await jest.advanceTimersByTimeAsync(5000);
  };

  await throwAfter(60, false);
  expect(queueRecord).toHaveBeenCalledWith(
    'crash',
    expect.objectContaining({ message: 'The map has no size' }),
  );
  expect(restart).not.toHaveBeenCalled();

  await throwAfter(60, true);
  expect(restart).toHaveBeenCalledTimes(1);
  expect(failLaunch).not.toHaveBeenCalled();

  await throwAfter(1, true);
  expect(failLaunch).toHaveBeenCalledWith(error, true);
  expect(restart).toHaveBeenCalledTimes(1);
});
