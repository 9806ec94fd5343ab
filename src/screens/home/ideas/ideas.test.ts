import { act, waitFor } from '@testing-library/react-native';

import { renderHookWithProviders } from '#/components/testing';

import { testBackend } from '../../../../backend/testing';
import { useIdeaPages } from './grid/useIdeaPages';
import { type Hotspot, getHotspotList } from './reels/hotspots';

const { faults } = testBackend();

const openGrid = () => renderHookWithProviders(useIdeaPages).result;

describe('the ideas grid', () => {
  test('reloads the next page after a refresh has cancelled it', async () => {
    const grid = openGrid();
    await waitFor(() => expect(grid.current.status).toBe('loaded'));
    faults.set({ service: 'catalogue', kind: 'slow', delayMs: 100, times: 1 });
    act(() => grid.current.fetchMore());
    act(() => grid.current.onRefresh());
    await act(() => new Promise((resolve) => setTimeout(resolve, 150)));
    await waitFor(() =>
      expect(grid.current).toMatchObject({ status: 'loaded', posts: { length: 40 } }),
    );
  });

  test('loads the next page on retry', async () => {
    const grid = openGrid();
    await waitFor(() => expect(grid.current.status).toBe('loaded'));
    faults.set({ service: 'catalogue', kind: 'down', times: 1 });
    act(() => grid.current.fetchMore());
    await waitFor(() => expect(grid.current.status).toBe('failed'));
    expect(grid.current.posts).toHaveLength(20);
    act(() => grid.current.retry());
    await waitFor(() => expect(grid.current.posts).toHaveLength(40));
  });
});

test.each([
  ['PLP', 'decor?ft_color=Red', { selectedFilters: [] }],
  [
    'SEARCH',
    '/sale?ft_color=red,blue&ft_price=100-500&ft_discount=gte20&order=price&dir=asc',
    {
      selectedFilters: [
        { color: { in: ['red', 'blue'] } },
        { price: { min: '100', max: '500', type: 'range' } },
        { discount: { min: 20, max: null, type: 'range' } },
      ],
      selectedSortOption: { key: 'price', order: 'asc' },
    },
  ],
  ['SEARCH', '', undefined],
  ['PDP', '1010', undefined],
])('a hotspot of type %s opens the right list for "%s"', (targetType, target, list) => {
  const actual = getHotspotList({ targetType, target, title: null } as Hotspot);
  if (list) expect(actual).toMatchObject({ plpCategoryId: target, ...list });
  else expect(actual).toBeUndefined();
});
