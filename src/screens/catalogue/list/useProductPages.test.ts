/*
 * Runs the paging hook against the test backend, with faults that slow down or break the listing
 * service. The tests cover paging to the end, answers that arrive after the filters have changed,
 * and recovery from failures. Each one drives the hook through its returned functions and waits
 * for the status before reading the products.
 */
import { act, waitFor } from '@testing-library/react-native';

import { renderHookWithProviders } from '#/components/testing';
import type { PlpFilter } from '#/core/records/listing';

import { testBackend } from '../../../../backend/testing';
import { getBlockProducts } from './rows';
import { useProductPages } from './useProductPages';

const { faults } = testBackend();
// Faults live in the shared backend, so one left over would leak into the next test.
afterEach(faults.clear);

/** Renders a list with eight products per page. */
function openList(filters: PlpFilter[] = []) {
  const list = renderHookWithProviders(
    (props: { filters: PlpFilter[] }) =>
      useProductPages({ categoryId: 'furniture/office', pageSize: 8, ...props }),
    { filters },
  );
  const waitForStatus = (status: string) =>
    waitFor(() => expect(list.result.current.status).toBe(status));
  const getNames = () =>
    getBlockProducts(list.result.current.rows).map(({ fields }) => fields?.name);
  return { ...list, waitForStatus, getNames, getList: () => list.result.current };
}

test('a list loads page by page until the last one', async () => {
  const { getList, waitForStatus, getNames } = openList();
  await waitForStatus('loaded');
  const total = getList().pages[0]?.totalPages ?? 0;
  expect(total).toBeGreaterThan(1);
  // One page is already there, so with three pages two calls would do, but this loop makes four.
  // The two surplus calls must neither add a page nor disturb the status.
  for (let page = 1; page < total + 2; page += 1) {
    act(() => getList().fetchMore());
    await waitForStatus('loaded');
  }
  expect(getList().pages).toHaveLength(total);
  // All pages but the last are full: three pages mean more than 16 products.
  expect(getNames().length).toBeGreaterThan(8 * (total - 1));
  expect(new Set(getNames()).size).toBe(getNames().length);
});

test('a stale response for other filters is dropped', async () => {
  // Only one request is slowed down, so the later ones overtake it.
  faults.set({ service: 'listing', kind: 'slow', delayMs: 1000, times: 1 });
  const list = openList();
  await waitFor(() => expect(list.getList().status).toBe('loading'));
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));

  list.rerender({ filters: [{ color: { in: ['Oak'] } }] });
  list.rerender({ filters: [{ color: { in: ['White'] } }] });
  await list.waitForStatus('loaded');
  // Waits until the slow answer has had time to arrive; without this, the check could pass before
  // the stale data came in.
  await act(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  // `every` is true for an empty list, so the next check needs this one.
  expect(list.getNames().length).toBeGreaterThan(0);
  expect(list.getNames().every((name) => name?.endsWith('White'))).toBe(true);
});

test('after a failed request, the list keeps its products and resumes from the same page', async () => {
  faults.set({ service: 'listing', kind: 'down', times: 1 });
  const { getList, waitForStatus, getNames } = openList();
  await waitForStatus('failed');
  act(() => getList().retry());
  await waitForStatus('loaded');
  const first = getNames();

  // This fault has no count and is cleared only after the refresh, which must still end as loaded
  // with the same products.
  faults.set({ service: 'listing', kind: 'down' });
  act(() => getList().fetchMore());
  await waitForStatus('failed');
  act(() => getList().onRefresh());
  await waitForStatus('loaded');
  expect(getNames()).toEqual(first);

  faults.clear();
  act(() => getList().fetchMore());
  // Waits for the names and not the status, which is already 'loaded' before the call.
  await waitFor(() => expect(getNames().length).toBeGreaterThan(8));
  expect(getNames().slice(0, 8)).toEqual(first);
});
