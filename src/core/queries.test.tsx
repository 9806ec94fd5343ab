import { QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { AppState } from 'react-native';
import { Provider } from 'react-redux';

import { queryClient } from './queryClient';
import { invalidateOrderData, useQueryKeys } from './queryKeys';
import { store } from './store';
import { setLogout } from './store/auth';
import { usePaginatedQuery } from './usePaginatedQuery';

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

describe('a list that loads page by page', () => {
  const fetchPage = jest.fn(async (page: number) => `page ${page}`);
  beforeEach(() => void fetchPage.mockClear());

  function openList(pageCount = 2) {
    const { result } = renderHook(
      () => usePaginatedQuery({ queryKey: ['pages'], fetchPage, getPageCount: () => pageCount }),
      { wrapper },
    );
    return {
      result,
      reach: (status: string) => waitFor(() => expect(result.current.status).toBe(status)),
      expectPages: (...pages: number[]) =>
        waitFor(() => expect(result.current.pages).toEqual(pages.map((page) => `page ${page}`))),
    };
  }

  test('keeps its pages after a failure, and continues from there', async () => {
    fetchPage.mockRejectedValueOnce(new Error());
    const { result, reach, expectPages } = openList();
    await reach('failed');
    act(() => result.current.retry());
    await reach('loaded');

    fetchPage.mockRejectedValueOnce(new Error());
    act(() => result.current.fetchMore());
    await reach('failed');
    await expectPages(0);
    act(() => result.current.retry());
    await expectPages(0, 1);

    fetchPage.mockRejectedValueOnce(new Error());
    await act(async () => result.current.onRefresh());
    await reach('loaded');
    await expectPages(0, 1);
  });

  test('loads the next page after a refetch, if its end was reached in the meantime', async () => {
    const { result, reach, expectPages } = openList(3);
    await reach('loaded');

    // The refetch starts before the customer reaches the end.
    act(invalidatePages);
    act(() => result.current.fetchMore());
    expect(result.current.status).toBe('loadingMore');
    await expectPages(0, 1);
    await reach('loaded');

    // The refetch cancels the request for the next page.
    act(() => result.current.fetchMore());
    await waitFor(() => expect(fetchPage).toHaveBeenLastCalledWith(2));
    act(invalidatePages);
    await expectPages(0, 1, 2);

    fetchPage.mockClear();
    await act(async () => result.current.onRefresh());
    await expectPages(0);
    expect(fetchPage.mock.calls).toEqual([[0]]);

    // Pull to refresh cancels the request for the next page.
    fetchPage.mockReturnValueOnce(new Promise(() => {}));
    act(() => result.current.fetchMore());
    await waitFor(() => expect(fetchPage).toHaveBeenLastCalledWith(1));
    await act(async () => result.current.onRefresh());
    await expectPages(0, 1);
  });

  const invalidatePages = () => void queryClient.invalidateQueries({ queryKey: ['pages'] });
});
