import { act, waitFor } from '@testing-library/react-native';

import { renderHookWithProviders } from '#/components/testing';
import type { PlpFilter } from '#/core/records/listing';

import { testBackend } from '../../../../backend/testing';
import { getBlockProducts } from './rows';
import { useProductPages } from './useProductPages';

const { faults } = testBackend();
afterEach(faults.clear);
beforeAll(() => void jest.spyOn(console, 'info').mockImplementation());

/** Renders a list with eight products per page. */
function openList(filters: PlpFilter[] = []) {
  const onAnswer = jest.fn();
  const list = renderHookWithProviders(
    (props: { filters: PlpFilter[] }) =>
      useProductPages({ categoryId: 'furniture/office', pageSize: 8, ...props }, onAnswer),
    { filters },
  );
  const waitForPhase = (phase: string) =>
    waitFor(() => expect(list.result.current.phase).toBe(phase));
  const getNames = () =>
    getBlockProducts(list.result.current.rows).map(({ fields }) => fields?.name);
  return {
    ...list,
    onAnswer,
    reach: waitForPhase,
    shown: getNames,
    pages: () => list.result.current,
  };
}

test('a list loads page by page until the last one', async () => {
  const { pages: getList, onAnswer, reach: waitForPhase, shown: getNames } = openList();
  await waitForPhase('done');
  const total = getList().pages[0]?.totalPages ?? 0;
  expect(total).toBeGreaterThan(1);
  for (let page = 1; page < total + 2; page += 1) {
    act(() => getList().fetchNext());
    await waitForPhase('done');
  }
  expect(onAnswer.mock.calls.map(([page]) => page)).toEqual([...Array(total).keys()]);
  expect(getNames().length).toBeGreaterThan(8 * (total - 1));
  expect(new Set(getNames()).size).toBe(getNames().length);
});

test('rapid filter changes are debounced, and a stale response is dropped', async () => {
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

test('after a failed request, the list keeps its products and resumes from the same page', async () => {
  faults.set({ service: 'listing', kind: 'down', times: 1 });
  const { pages: getList, reach: waitForPhase, shown: getNames } = openList();
  await waitForPhase('failed');
  act(() => getList().retry());
  await waitForPhase('done');
  const first = getNames();

  faults.set({ service: 'listing', kind: 'down' });
  act(() => getList().fetchNext());
  await waitForPhase('failed');
  act(() => getList().refresh());
  await waitForPhase('done');
  expect(getNames()).toEqual(first);

  faults.clear();
  act(() => getList().fetchNext());
  await waitForPhase('done');
  expect(getNames().slice(0, 8)).toEqual(first);
  expect(getNames().length).toBeGreaterThan(8);
});
