import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { RECENT_SEARCHES } from '#/core/constants/storageKeys';
import { type Navigator, registerNavigator } from '#/core/routes';
import { getProductList } from '#/services/listing';

import { testBackend } from '../../../../backend/testing';
import { readLinkFilters } from '../list/linkFilters';
import { SearchProduct } from './SearchProduct';

const { faults } = testBackend();
const push = jest.fn();
const navigate = jest.fn();
beforeEach(() => {
  registerNavigator({ push, navigate } as unknown as Navigator);
});

const open = () =>
  renderWithProviders(
    <NavigationContainer>
      <SearchProduct />
    </NavigationContainer>,
  );
const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Search'), text);
const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));
const wait = (milliseconds: number) =>
  act(() => new Promise<void>((resolve) => setTimeout(resolve, milliseconds)));

test('a stale response doesn’t replace the current suggestions, in English or Arabic', async () => {
  open();
  faults.set({
    service: 'listing',
    operation: 'GET_AUTSUGGEST',
    kind: 'slow',
    delayMs: 300,
    times: 1,
  });
  type('mat');
  await wait(100);
  type('كنب');
  expect(await screen.findByRole('button', { name: 'Sofas' })).toBeTruthy();
  await wait(300);
  expect(screen.queryByRole('button', { name: 'Mattresses' })).toBeNull();

  type('');
  expect(await screen.findByRole('button', { name: 'corner sofa' })).toBeTruthy();
});

test('a shortcut filters by its category, even with "&" in the name', async () => {
  open();
  type('living');
  await press('Armchairs & Recliners');
  const { plpCategoryId, completeUrlObj } = navigate.mock.lastCall?.[1] ?? {};
  const { filters } = readLinkFilters(completeUrlObj);
  expect(filters).toEqual([{ category: { in: ['Armchairs & Recliners'] } }]);
  const { data } = await getProductList({ categoryId: plpCategoryId, filters });
  expect(data?.totalProducts).toBeGreaterThan(0);
});

test('the ten latest searches are saved without duplicates', async () => {
  const savedSearches = Array.from({ length: 10 }, (_, index) => `term ${index}`);
  await RECENT_SEARCHES.set(savedSearches);
  open();
  await press('term 4');
  expect(push).toHaveBeenLastCalledWith('PLP', { query: 'term 4' });
  await press('carpet');
  await waitFor(async () =>
    expect(await RECENT_SEARCHES.get()).toEqual(['carpet', ...savedSearches.slice(0, 9)]),
  );
});
