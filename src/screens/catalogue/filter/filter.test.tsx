import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';

import { renderInApp } from '#/components/testing';
import type { PlpFilter } from '#/core/records/listing';

import { testBackend } from '../../../../backend/testing';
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

test('tags come once the service can be reached again, and stay as they were tapped', async () => {
  faults.set({ service: 'listing', kind: 'down', times: 1 });
  renderInApp(<Tags />);
  const [tag] = await screen.findAllByRole('checkbox', {}, { timeout: 4000 });

  faults.set({ service: 'listing', kind: 'down' });
  fireEvent.press(tag!);
  await waitFor(() => expect(screen.getAllByRole('checkbox')[0]).toBeChecked());
  faults.clear();
});
