import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { store } from './store';
import { useAnswer } from './useAnswer';

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>{children}</Provider>
);

test('what is known of one subject outlives a failure, and is never shown for another', async () => {
  const ask = jest.fn(async (subject: string) => ({
    success: true,
    data: subject as string | null,
  }));
  const { result, rerender } = renderHook(
    ({ subject }: { subject: string }) => useAnswer(() => ask(subject), subject),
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
