import { screen, waitFor } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { RECENTLY_VIEWED_ITEMS } from '#/core/constants/componentKeys';

import { testBackend } from '../../../../backend/testing';
import { DataList } from './DataList';
import { sortRecentlyViewed, type ListRow, getBlockProducts } from './rows';

testBackend();

test('recently viewed products are sorted by visit, not in the order of the response', () => {
  const column = (sku: string) => ({ type: 'product', product: { sku } });
  const rows = [{ rowId: '0', columns: ['Z', 'W', 'X'].map(column) }] as unknown as ListRow[];
  const selectedFilters = [{ id: { in: ['X', 'Y', 'Z'] } }];
  const skusIn = (variant: string) =>
    getBlockProducts(sortRecentlyViewed(rows, { variant, selectedFilters })).map(({ sku }) => sku);
  expect(skusIn(RECENTLY_VIEWED_ITEMS)).toEqual(['X', 'Z']);
  expect(skusIn('plp')).toEqual(['Z', 'W', 'X']);
});

test('an empty list shows a message and calls `showWidgetHandler`', async () => {
  const showWidgetHandler = jest.fn();
  renderWithProviders(
    <DataList horizontal fromCart query="zzz" showWidgetHandler={showWidgetHandler} />,
  );
  await screen.findByText('No Products Found!');
  await waitFor(() => expect(showWidgetHandler).toHaveBeenCalledTimes(1));
});
