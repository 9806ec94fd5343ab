import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import type { ProductDetail } from '#/core/records/catalogue';
import { type Navigator, registerNavigator } from '#/core/routes';
import { store } from '#/core/store';
import { getProductDetailForMobile } from '#/services/catalogue';
import { getScreensAndSettings } from '#/services/content';

import { skuOf } from '../../../../backend/data/products';
import { orders } from '../../../../backend/shop/orders';
import { testBackend } from '../../../../backend/testing';
import { GiftCardDetails } from './GiftCardDetails';
import { placeGiftCardOrder } from './placeGiftCardOrder';

const { shop } = testBackend();
registerNavigator({ navigate: jest.fn(), goBack: jest.fn() } as unknown as Navigator);

beforeEach(() => getScreensAndSettings({ language: 'en', country: 'ae' }));

async function giftCard(): Promise<ProductDetail> {
  const { country, language } = store.getState().auth;
  const id = skuOf('gift-card', 'gold');
  const { data } = await getProductDetailForMobile({ id, country, language, fields: ['url_key'] });
  return data!;
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const choose = (name: string) => fireEvent.press(screen.getByRole('radio', { name }));
const type = (field: string, text: string) =>
  fireEvent.changeText(screen.getAllByPlaceholderText(field).at(-1)!, text);

async function open(change: Partial<ProductDetail> = {}) {
  const getProductDetail = jest.fn();
  renderWithProviders(
    <GiftCardDetails
      productDetail={{ ...(await giftCard()), ...change }}
      isFullyLoaded
      progress={{ status: 'loaded' }}
      getProductDetail={getProductDetail}
    />,
  );
  return getProductDetail;
}

test('amounts without a price are not offered, free ones are', async () => {
  const { relatedProducts } = await giftCard();
  const [first, second, third] = relatedProducts!;
  const priced = (specialPrice: number | null) => ({ specialPrice, currency: 'AED' });
  const getProductDetail = await open({
    relatedProducts: [
      { ...first!, selectedPrice: { ...first!.selectedPrice!, ...priced(0) } },
      { ...second!, selectedPrice: { ...second!.selectedPrice!, ...priced(null) } },
      third!,
    ],
  });
  expect(screen.getAllByRole('radio', { name: /AED/ })).toHaveLength(2);
  choose('AED\u00a00');
  expect(getProductDetail).toHaveBeenCalledWith(first!._id);
});

test('each step waits for the one before it, and opens again when that is edited', async () => {
  await open();
  expect(screen.queryByPlaceholderText('Name')).toBeNull();
  choose('Gold');
  type('Name', 'Noor');
  type('E-mail', 'noor@example');
  press('CONTINUE');
  expect(screen.queryByPlaceholderText('First name')).toBeNull();
  type('E-mail', 'noor@example.ae');
  choose('Later');
  press('CONTINUE');
  screen.getByText('Please choose a Date and Time');
  choose('Now');
  press('CONTINUE');
  await screen.findByPlaceholderText('First name');

  type('First name', 'Huda');
  type('Last name', 'Saif');
  type('E-mail', 'huda@example.com');
  type('Mobile number', '551234567');
  press('CONTINUE');
  await screen.findByRole('button', { name: 'PROCEED TO PAYMENT' });

  // Nobody pays for a card whose recipient is being changed.
  fireEvent.press(screen.getAllByRole('button', { name: 'Edit' })[0]!);
  expect(screen.queryByRole('button', { name: 'PROCEED TO PAYMENT' })).toBeNull();
  press('CONTINUE');
  await screen.findByRole('button', { name: 'PROCEED TO PAYMENT' });

  choose('Buy for yourself');
  expect(screen.queryByPlaceholderText('First name')).toBeNull();
  choose('Teal');
  await waitFor(() => expect(screen.getByPlaceholderText('First name').props.value).toBe('Huda'));
  expect(screen.queryByText('Recipient')).toBeNull();
  await act(async () => {});
});

const contact = { firstName: 'Huda', lastName: 'Saif', email: 'huda@example.com', mobile: '55' };
const recipient = {
  name: 'Noor',
  email: 'noor@example.com',
  mobile: '',
  note: 'Eid!',
  isToldBySms: false,
  isScheduled: false,
  deliverAt: '',
};

test.each([
  ['friend', { name: 'Noor', email: 'noor@example.com' }],
  ['myself', { name: 'Huda Saif', email: 'huda@example.com' }],
] as const)('a card for %s is sent to the right person', async (shareTo, expected) => {
  const wish = { cardType: { name: 'Teal', type: 'teal' }, shareTo, recipient, contact };
  await placeGiftCardOrder({ ...wish, product: await giftCard() }, 'payfort');
  const [order] = [...orders(shop).values()].slice(-1);
  expect(order?.giftCards?.[0]).toMatchObject({
    design: 'Teal',
    picture: expect.stringContaining('teal'),
    recipient: expected,
  });
});
