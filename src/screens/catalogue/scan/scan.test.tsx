import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { SCANNED_IN_SEARCH } from '#/core/constants/storageKeys';

import { skuOf } from '../../../../backend/data/products';
import { testBackend } from '../../../../backend/testing';
import { ScanProducts } from './ScanProducts';
import { parseSku } from './parseSku';

const { faults } = testBackend();

test.each([
  ['0020110', '0020110'],
  ['https://velmora.test/ae/en/layla-bed-20110', '20110'],
  ['https://velmora.test/ae/en/layla-bed-20110?f1=30110', '30110'],
  ['https://velmora.test/ae/en/layla-bed-20110?f1=none', '20110'],
  ['https://velmora.test/ae/en/beds/', ''],
  ['hello', undefined],
  ['-5', undefined],
  ['0', undefined],
])('the code "%s" resolves to the SKU "%s"', (code, sku) => {
  expect(parseSku(code)).toBe(sku);
});

test('entered item codes are saved newest first, unless no product matches', async () => {
  const [bed, sofa] = [skuOf('bed', 'oatmeal'), skuOf('sofa', 'sand')];
  await SCANNED_IN_SEARCH.set([sofa, sofa]);
  const onClose = jest.fn();
  const onScan = jest.fn(async () => false);
  renderWithProviders(
    <ScanProducts storageKey={SCANNED_IN_SEARCH} onScan={onScan} onClose={onClose} />,
  );
  const enter = async (code: string) => {
    fireEvent.changeText(await screen.findByLabelText('Or enter the item code'), code);
    await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Find' })));
  };

  await enter('999999');
  await screen.findByText('No product matches this code');
  // No `times` here: the list of scanned products may send requests to the same service.
  faults.set({ service: 'listing', kind: 'down' });
  await enter(bed);
  await waitFor(() => expect(screen.getByRole('button', { name: 'Find' })).not.toBeBusy());
  expect(onScan).not.toHaveBeenCalled();
  expect(await SCANNED_IN_SEARCH.get()).toEqual([sofa, sofa]);
  faults.clear();

  await enter(` ${bed} `);
  await waitFor(() => expect(onScan).toHaveBeenCalledWith(bed));
  await waitFor(async () => expect(await SCANNED_IN_SEARCH.get()).toEqual([bed, sofa]));
  expect(onClose).not.toHaveBeenCalled();
});
