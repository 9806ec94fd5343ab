import { act, render } from '@testing-library/react-native';
import { Text } from 'react-native';

import { Sheet } from '#/platform/sheet';

// Android unmounts covered overlays.
jest.mock('#/platform/overlay', () => jest.requireActual('#/platform/overlay/index.tsx'));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a sheet still closes if another screen covers it meanwhile', () => {
  const onClose = jest.fn();
  const renderSheet = (state: { open: boolean; hidden: boolean }) => (
    <Sheet {...state} onClose={onClose} label="Sort" skipLinkLabel="Skip" maxHeight={400}>
      <Text>Price</Text>
    </Sheet>
  );
  const wait = (ms: number) => act(() => void jest.advanceTimersByTime(ms));
  const { rerender } = render(renderSheet({ open: true, hidden: false }));
  wait(1000);
  rerender(renderSheet({ open: false, hidden: false }));
  wait(5);
  rerender(renderSheet({ open: false, hidden: true }));
  wait(1000);
  expect(onClose).toHaveBeenCalledTimes(1);
});
