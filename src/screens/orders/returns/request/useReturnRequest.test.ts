import { act, waitFor } from '@testing-library/react-native';

import { renderHookWithProviders } from '#/components/testing';
import { toast } from '#/platform/toast';
import { completeSignIn } from '#/services/customer';

import { skuOf } from '../../../../../backend/data/products';
import { advanceOrder } from '../../../../../backend/shop/orders/afterSales';
import { buy, signIn, testBackend } from '../../../../../backend/testing';
import { loadOrder } from '../../details/useOrder';
import { useReturnRequest } from './useReturnRequest';

// Photo files only exist on a device.
jest.mock('#/platform/form', () => ({
  appendFile: async (form: FormData, field: string) =>
    form.append(field, new File(['photo'], 'photo.jpg', { type: 'image/jpeg' })),
}));

const { shop, faults } = testBackend();

const option = { id: 1, label: 'Other', value: 'Other' };

test.each([
  ['only its response was lost', 'lost', true],
  ['the service was down', 'down', false],
] as const)('a return counts as requested if %s: %s', async (_case, kind, isRequested) => {
  const sku = skuOf('cushion', 'teal');
  const { reference } = buy(shop, { items: { [sku]: 3 } });
  for (let step = 0; step < 3; step += 1) advanceOrder(shop, reference);
  await completeSignIn({ token: signIn(shop) });
  const route = { item: { referenceNo: reference } };
  const { data: order } = await loadOrder(route);
  const [product] = order!.shippingItemsInfo!.shipments![0]!.items!;
  const { result } = renderHookWithProviders(() =>
    useReturnRequest({ product: product!, order: order!, route }),
  );
  act(() =>
    result.current.change({
      qty: 1,
      reason: option,
      itemCondition: option,
      timeSlot: option,
      resolution: { ...option, value: 'wallet' },
      photos: [{ uri: 'file:///photo.jpg', name: 'photo.jpg', type: 'image/jpeg' }],
      comment: 'Too small',
    }),
  );
  const showToast = jest.spyOn(toast, 'show');
  faults.set({ service: 'orders', operation: 'return/create', kind });
  act(() => result.current.submit());
  const props = expect.objectContaining({ success: isRequested });
  await waitFor(() => expect(showToast).toHaveBeenCalledWith(expect.objectContaining({ props })));
});
