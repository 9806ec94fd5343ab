import { act, waitFor } from '@testing-library/react-native';

import { renderHookWithProviders } from '#/components/testing';
import type { PlpFilter } from '#/core/records/listing';

import { testBackend } from '../../../../backend/testing';
import { getBlockProducts } from './rows';
import { useProductPages } from './useProductPages';

const { faults } = testBackend();
afterEach(faults.clear);
beforeAll(() => void jest.spyOn(console, 'info').mockImplementation());

/** A list of eight products a page; `shown` gives their names. */
function openList(filters: PlpFilter[] = []) {
  const onAnswer = jest.fn();
  const list = renderHookWithProviders(
    (props: { filters: PlpFilter[] }) =>
      useProductPages({ categoryId: 'furniture/office', pageSize: 8, ...props }, onAnswer),
    { filters },
  );
  const reach = (phase: string) => waitFor(() => expect(list.result.current.phase).toBe(phase));
  const shown = () => getBlockProducts(list.result.current.rows).map(({ fields }) => fields?.name);
  return { ...list, onAnswer, reach, shown, pages: () => list.result.current };
}

test('a list grows page by page and ends with the last', async () => {
  const { pages, onAnswer, reach, shown } = openList();
  await reach('done');
  const total = pages().pages[0]?.totalPages ?? 0;
  expect(total).toBeGreaterThan(1);
  for (let page = 1; page < total + 2; page += 1) {
    act(() => pages().fetchNext());
    await reach('done');
  }
  expect(onAnswer.mock.calls.map(([page]) => page)).toEqual([...Array(total).keys()]);
  expect(shown().length).toBeGreaterThan(8 * (total - 1));
  expect(new Set(shown()).size).toBe(shown().length);
});

test('changes in a burst ask once, and an answer to an older question is dropped', async () => {
  faults.set({ service: 'listing', kind: 'slow', delayMs: 1000, times: 1 });
  const list = openList();
  await waitFor(() => expect(list.pages().phase).toBe('first'));
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));

  list.rerender({ filters: [{ color: { in: ['Oak'] } }] });
  list.rerender({ filters: [{ color: { in: ['White'] } }] });
  await list.reach('done');
  await act(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  expect(list.onAnswer).toHaveBeenCalledTimes(1);
  expect(list.shown().length).toBeGreaterThan(0);
  expect(list.shown().every((name) => name?.endsWith('White'))).toBe(true);
});

test('after a failure the list goes on where it stood', async () => {
  faults.set({ service: 'listing', kind: 'down', times: 1 });
  const { pages, reach, shown } = openList();
  await reach('failed');
  act(() => pages().retry());
  await reach('done');
  const first = shown();

  faults.set({ service: 'listing', kind: 'down' });
  act(() => pages().fetchNext());
  await reach('failed');
  act(() => pages().refresh());
  await reach('done');
  expect(shown()).toEqual(first);

  faults.clear();
  act(() => pages().fetchNext());
  await reach('done');
  expect(shown().slice(0, 8)).toEqual(first);
  expect(shown().length).toBeGreaterThan(8);
});
