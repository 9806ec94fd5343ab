import { QueryClientProvider, useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { AppState } from 'react-native';
import { Provider } from 'react-redux';

import { queryClient } from './queryClient';
import { invalidateOrderData, useQueryKeys } from './queryKeys';
import { store } from './store';
import { setLogout } from './store/auth';
import { useListControls } from './useListControls';

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>
    <Provider store={store}>{children}</Provider>
  </QueryClientProvider>
);

beforeEach(() => queryClient.clear());

test('customer data is never shown to the next customer, and refetched after order changes and long absences', async () => {
  const fetchCards = jest.fn(async () => 'first');
  const { result } = renderHook(
    () => useQuery({ queryKey: useQueryKeys().savedCards, queryFn: fetchCards }),
    { wrapper },
  );
  const expectData = (data: string) => waitFor(() => expect(result.current.data).toBe(data));
  await expectData('first');

  fetchCards.mockResolvedValue('second');
  act(() => void store.dispatch(setLogout()));
  expect(result.current.data).toBeUndefined();
  await expectData('second');

  fetchCards.mockResolvedValue('third');
  act(invalidateOrderData);
  await expectData('third');

  fetchCards.mockResolvedValue('fourth');
  fetchCards.mockClear();
  await leaveApp({ minutes: 1 });
  expect(fetchCards).not.toHaveBeenCalled();
  await leaveApp({ minutes: 10 });
  await expectData('fourth');
});

async function leaveApp({ minutes }: { minutes: number }) {
  const listeners = jest
    .mocked(AppState.addEventListener)
    .mock.calls.map(([, listener]) => listener);
  const changeTo = (state: 'background' | 'active') => {
    AppState.currentState = state;
    listeners.forEach((listener) => listener(state));
  };
  const now = Date.now();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now);
  await act(async () => {
    changeTo('background');
    clock.mockReturnValue(now + minutes * 60_000);
    changeTo('active');
  });
  clock.mockRestore();
}

test('a list keeps its pages after a failure, and continues from there', async () => {
  const fetchPage = jest
    .fn(async (page: number) => `page ${page}`)
    .mockRejectedValueOnce(new Error());
  const { result } = renderHook(
    () =>
      useListControls(
        useInfiniteQuery({
          queryKey: ['pages'],
          queryFn: ({ pageParam }) => fetchPage(pageParam),
          initialPageParam: 0,
          getNextPageParam: (_, pages) => (pages.length < 2 ? pages.length : undefined),
        }),
      ),
    { wrapper },
  );
  const reach = (status: string) => waitFor(() => expect(result.current.status).toBe(status));
  const pages = () => queryClient.getQueryData<{ pages: string[] }>(['pages'])?.pages;

  await reach('failed');
  act(() => result.current.retry());
  await reach('loaded');

  fetchPage.mockRejectedValueOnce(new Error());
  act(() => result.current.fetchMore());
  await reach('failed');
  expect(pages()).toEqual(['page 0']);
  act(() => result.current.retry());
  await waitFor(() => expect(pages()).toEqual(['page 0', 'page 1']));

  fetchPage.mockRejectedValueOnce(new Error());
  await act(async () => result.current.onRefresh());
  await reach('loaded');
  expect(pages()).toEqual(['page 0', 'page 1']);
});
