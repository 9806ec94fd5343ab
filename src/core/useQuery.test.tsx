import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { appState } from '#/platform/appState';

import { store } from './store';
import { setLogout } from './store/auth';
import { type QueryResult, useQuery } from './useQuery';

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>{children}</Provider>
);

const watchers: (() => void)[] = [];
jest.spyOn(appState, 'watch').mockImplementation((onChange) => {
  watchers.push(onChange);
  return () => {};
});

test('what is known of one subject outlives a failure, and is never shown for another', async () => {
  const ask = jest.fn(async (subject: string) => ({
    success: true,
    data: subject as string | null,
  }));
  const { result, rerender } = renderHook(
    ({ subject }: { subject: string }) => useQuery(() => ask(subject), subject),
    { initialProps: { subject: 'ae' }, wrapper },
  );
  await waitFor(() => expect(result.current).toMatchObject({ data: 'ae', isLoading: false }));

  ask.mockResolvedValue({ success: false, data: null });
  act(() => result.current.refresh());
  expect(result.current.isLoading).toBe(true);
  await waitFor(() => expect(result.current).toMatchObject({ data: 'ae', isLoading: false }));

  rerender({ subject: 'bh' });
  expect(result.current).toMatchObject({ data: undefined, isLoading: true });
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  expect(result.current.data).toBeUndefined();
});

test('an answer that comes after that to a newer question is dropped', async () => {
  const open: ((data: string) => void)[] = [];
  const ask = () =>
    new Promise<QueryResult<string>>((resolve) => {
      open.push((data) => resolve({ success: true, data }));
    });
  const { result, rerender } = renderHook(
    ({ subject }: { subject: string }) => useQuery(ask, subject),
    {
      initialProps: { subject: 'ae' },
      wrapper,
    },
  );
  act(() => result.current.refresh());
  rerender({ subject: 'bh' });
  const [first, again, ofBahrain] = open;
  await act(async () => ofBahrain?.('bh'));
  expect(result.current).toMatchObject({ data: 'bh', isLoading: false });
  await act(async () => again?.('ae'));
  await act(async () => first?.('ae'));
  expect(result.current).toMatchObject({ data: 'bh', isLoading: false });

  act(() => result.current.refresh());
  act(() => result.current.refresh());
  await act(async () => open[4]?.('bh, newer'));
  await act(async () => open[3]?.('bh, older'));
  expect(result.current.data).toBe('bh, newer');
});

test('another shopper never sees what the last one was told; after long away it is asked anew', async () => {
  const ask = jest.fn(async () => ({ success: true, data: 'first' }));
  const { result } = renderHook(() => useQuery(ask), { wrapper });
  await waitFor(() => expect(result.current.data).toBe('first'));

  ask.mockResolvedValue({ success: true, data: 'second' });
  act(() => void store.dispatch(setLogout()));
  expect(result.current.data).toBeUndefined();
  await waitFor(() => expect(result.current.data).toBe('second'));

  ask.mockResolvedValue({ success: true, data: 'third' });
  const now = jest.spyOn(Date, 'now');
  const current = jest.spyOn(appState, 'current');
  const [leave, comeBack] = ['background', 'active'] as const;
  const turnTo = (state: typeof leave | typeof comeBack, minutes: number) => {
    now.mockReturnValue(minutes * 60_000);
    current.mockReturnValue(state);
    act(() => watchers.forEach((tell) => tell()));
  };
  turnTo(leave, 0);
  turnTo(comeBack, 1);
  expect(ask).toHaveBeenCalledTimes(2);
  turnTo(leave, 2);
  turnTo(comeBack, 60);
  await waitFor(() => expect(result.current.data).toBe('third'));
  jest.restoreAllMocks();
});
