import { act, waitFor } from '@testing-library/react-native';

import { renderHookWithProviders } from '#/components/testing';
import { queryClient } from '#/core/queryClient';

import { testBackend } from '../../../../backend/testing';
import { useLocationPicker } from './useLocationPicker';

const { faults } = testBackend();

const deira = { latitude: 25.2697, longitude: 55.3095 };
const mirdif = { latitude: 25.2204, longitude: 55.4213 };

const openPicker = () => renderHookWithProviders(() => useLocationPicker(deira)).result;

test('a stale geocoding response is ignored, and only a failed request for another point clears the address', async () => {
  // The response for the first point arrives last.
  faults.set({ service: 'location', kind: 'slow', delayMs: 200, times: 1 });
  const picker = openPicker();
  const address = () => picker.current.place?.geocode.results?.[0]?.formatted_address;
  act(() => void picker.current.handleMapIdle(mirdif));
  await waitFor(() => expect(address()).toMatch(/Mirdif/));
  await act(() => new Promise((resolve) => setTimeout(resolve, 300)));
  expect(address()).toMatch(/Mirdif/);

  faults.set({ service: 'location', kind: 'down' });
  await act(() => queryClient.invalidateQueries());
  expect(address()).toMatch(/Mirdif/);
  act(() => void picker.current.handleMapIdle(deira));
  await waitFor(() => expect(picker.current.hasFailed).toBe(true));
  expect(picker.current).toMatchObject({ point: deira, place: undefined });
});

test('selecting a place that couldn’t be located again is a retry', async () => {
  const picker = openPicker();
  const selectMirdif = () =>
    act(() => picker.current.select({ place_id: 'dubai-mirdif', description: 'Mirdif' }));
  faults.set({ service: 'location', kind: 'down' });
  selectMirdif();
  await waitFor(() => expect(picker.current.hasFailed).toBe(true));
  faults.clear();
  selectMirdif();
  await waitFor(() => expect(picker.current.place).toMatchObject(mirdif));
});

test('a search result isn’t geocoded again when the map settles on it', async () => {
  const picker = openPicker();
  act(() => void picker.current.select({ place_id: 'dubai-mirdif', description: 'Mirdif' }));
  await waitFor(() => expect(picker.current.place).toMatchObject(mirdif));

  faults.set({ service: 'location', kind: 'down' });
  act(() => void picker.current.handleMapIdle({ ...mirdif, latitude: mirdif.latitude + 0.00005 }));
  expect(picker.current).toMatchObject({ isLoadingAddress: false, place: mirdif });
});
