import { queueRecord } from '#/platform/collector';

import { crashReports } from '.';

test('an uncaught error is reported and doesn’t close the app', () => {
  const closeApp = jest.fn();
  ErrorUtils.setGlobalHandler(closeApp);
  // In development, errors are on screen.
  Object.assign(globalThis, { __DEV__: false });
  crashReports.start();

  ErrorUtils.getGlobalHandler()(new Error('The map has no size'), true);
  expect(queueRecord).toHaveBeenCalledWith(
    'crash',
    expect.objectContaining({ message: 'The map has no size' }),
  );
  expect(closeApp).not.toHaveBeenCalled();
});
