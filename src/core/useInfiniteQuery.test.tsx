import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { store } from './store';
import { setLogout } from './store/auth';
import { ordersChanged } from './store/myAccount';
import { useInfiniteQuery } from './useInfiniteQuery';

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>{children}</Provider>
);

/** Three pages, each of which tells when it was asked for. */
function openList() {
  let edition = 'old';
  let isDown = false;
  const ask = jest.fn(async (page: number) => ({
    success: !isDown,
    data: isDown ? null : `${edition} ${page}`,
  }));
  const { result } = renderHook(() => useInfiniteQuery(ask, { total: () => 3 }), { wrapper });
  return {
    list: result,
    ask,
    shows: (phase: string, ...pages: string[]) =>
      waitFor(() => expect(result.current).toMatchObject({ phase, pages })),
    turn: (to: { edition?: string; isDown?: boolean }) =>
      ({ edition = edition, isDown = false } = to),
  };
}

test('what may have got old is asked anew as far as it was shown, and nobody loses the place', async () => {
  const { list, ask, shows, turn } = openList();
  await shows('done', 'old 0');
  act(() => list.current.fetchNext());
  await shows('done', 'old 0', 'old 1');

  turn({ isDown: true });
  act(() => void store.dispatch(ordersChanged()));
  await waitFor(() => expect(ask).toHaveBeenCalledTimes(4));
  await shows('done', 'old 0', 'old 1');

  // The next page would not go with the old ones.
  turn({ edition: 'new' });
  act(() => list.current.fetchNext());
  await shows('done', 'new 0', 'new 1', 'new 2');
  expect(list.current.hasMore).toBe(false);

  act(() => void store.dispatch(setLogout()));
  expect(list.current).toMatchObject({ phase: 'first', pages: [] });
  await shows('done', 'new 0');
});

test('after a failure the list goes on where it stood', async () => {
  const { list, shows, turn } = openList();
  turn({ isDown: true });
  await shows('failed');
  turn({});
  act(() => list.current.retry());
  await shows('done', 'old 0');

  turn({ isDown: true });
  act(() => list.current.fetchNext());
  await shows('failed', 'old 0');
  act(() => list.current.refresh());
  expect(list.current.phase).toBe('again');
  await shows('done', 'old 0');
});
