import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';

import { renderWithProviders } from '#/components/testing';
import type { PlpFilter } from '#/core/records/listing';

import { testBackend } from '../../../../backend/testing';
import { FilterSheet } from './FilterSheet';
import { TopSlidingFilter } from './TopSlidingFilter';

const { faults } = testBackend();

function Tags() {
  const [filters, setFilters] = useState<PlpFilter[]>([]);
  return (
    <TopSlidingFilter
      plpCategoryId="furniture"
      selectedFilters={filters}
      setSelectedItems={setFilters}
    />
  );
}

test('tags can be selected while the service is down', async () => {
  renderWithProviders(<Tags />);
  const [tag] = await screen.findAllByRole('checkbox');

  faults.set({ service: 'listing', kind: 'down' });
  fireEvent.press(tag!);
  await waitFor(() => expect(screen.getAllByRole('checkbox')[0]).toBeChecked());
  faults.clear();
});

describe('the filter sheet', () => {
  const onApplyFilter = jest.fn();
  const open = (filters: PlpFilter[] = []) =>
    renderWithProviders(
      <FilterSheet
        categoryId="furniture"
        filters={filters}
        onApplyFilter={onApplyFilter}
        onClose={jest.fn()}
      />,
    );
  const press = (role: string, name: RegExp) => fireEvent.press(screen.getByRole(role, { name }));
  const findApplyButton = (count: number) =>
    screen.findByRole('button', { name: new RegExp(`^APPLY: ${count} items`) });

  test('the "Apply" button shows the count for the current filters, even after a stale response', async () => {
    open();
    await findApplyButton(61);
    press('tab', /^Colour/);
    faults.set({ service: 'listing', kind: 'slow', delayMs: 300, times: 1 });
    press('checkbox', /^White/);
    press('checkbox', /^Blue/);
    press('checkbox', /^White/);
    expect(screen.getByRole('tab', { name: 'Colour: Blue' })).toBeSelected();

    const [blue] = screen
      .getByRole('checkbox', { name: /^Blue/ })
      .props.accessibilityLabel.match(/\d+/);
    await findApplyButton(blue);
    await new Promise((resolve) => setTimeout(resolve, 400));
    fireEvent.press(await findApplyButton(blue));
    expect(onApplyFilter).toHaveBeenLastCalledWith([{ color: { in: ['Blue'] } }]);
  });

  test('"Try again" reloads filters that failed to load', async () => {
    faults.set({ service: 'listing', kind: 'down' });
    open();
    const retryButton = await screen.findByRole('button', { name: 'Try again' });
    expect(screen.getByRole('button', { name: 'APPLY' })).not.toBeBusy();
    faults.clear();
    fireEvent.press(retryButton);
    await findApplyButton(61);
  });

  test('filters from a link in the other language are selected', async () => {
    open([{ color: { in: ['أزرق'] } }, { discount: { min: 20, max: null, type: 'range' } }]);
    await screen.findByRole('tab', { name: 'Colour: Blue' });
    press('tab', /^Discount: 20% off or more/);
    expect(screen.getByRole('radio', { name: '20% off or more' })).toBeChecked();
    press('radio', /^10%/);
    expect(screen.getByRole('radio', { name: '20% off or more' })).not.toBeChecked();
    expect(screen.getByRole('tab', { name: 'Colour: Blue' })).toBeTruthy();

    press('button', /^Reset/);
    expect(onApplyFilter).toHaveBeenLastCalledWith([]);
  });

  test('if no product matches, the previous facets stay and can be changed', async () => {
    open();
    await findApplyButton(61);
    press('tab', /^Price/);
    const pressKey = (thumb: 'From' | 'To', key: string) =>
      fireEvent(screen.getByRole('adjustable', { name: `Price: ${thumb}` }), 'keyDown', {
        nativeEvent: { key },
        preventDefault() {},
      });
    pressKey('From', 'ArrowRight');
    await findApplyButton(49);
    pressKey('To', 'Home');
    await findApplyButton(0);
    expect(screen.getByRole('tab', { name: /^Price: / })).toBeSelected();
    expect(screen.getByRole('tab', { name: 'Colour' })).toBeTruthy();

    pressKey('To', 'End');
    await findApplyButton(49);
  });
});
