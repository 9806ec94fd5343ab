import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderScreen, renderWithProviders } from '#/components/testing';
import { env } from '#/core/config/env';
import type { ProductDetail } from '#/core/records/catalogue';
import type { GiftCardForm } from '#/core/records/giftCards';
import { type Navigator, registerNavigator } from '#/core/routes';
import { store } from '#/core/store';
import { setCountry } from '#/core/store/auth';
import { getProductDetailForMobile } from '#/services/catalogue';
import { getScreensAndSettings } from '#/services/content';

import { skuOf } from '../../../../backend/data/products';
import { orders } from '../../../../backend/shop/orders';
import { testBackend } from '../../../../backend/testing';
import { GiftCardDetails } from './GiftCardDetails';
import { PaymentStep } from './PaymentStep';
import { placeGiftCardOrder } from './placeGiftCardOrder';

const { shop } = testBackend();
registerNavigator({ navigate: jest.fn(), goBack: jest.fn() } as unknown as Navigator);

beforeEach(() => getScreensAndSettings({ language: 'en', country: 'ae' }));

async function loadGiftCard(): Promise<ProductDetail> {
  const { country, language } = store.getState().auth;
  const id = skuOf('gift-card', 'gold');
  const { data } = await getProductDetailForMobile({ id, country, language, fields: ['url_key'] });
  return data!;
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const select = (name: string) => fireEvent.press(screen.getByRole('radio', { name }));
const type = (field: string, text: string) =>
  fireEvent.changeText(screen.getAllByPlaceholderText(field).at(-1)!, text);

async function renderGiftCard(overrides: Partial<ProductDetail> = {}) {
  const getProductDetail = jest.fn();
  const productDetail = { ...(await loadGiftCard()), ...overrides };
  renderScreen('PDP', () => (
    <GiftCardDetails
      productDetail={productDetail}
      isFullyLoaded
      progress={{ status: 'loaded' }}
      getProductDetail={getProductDetail}
    />
  ));
  return getProductDetail;
}

test('amounts without a price are hidden, but free ones are shown', async () => {
  const { relatedProducts } = await loadGiftCard();
  const [first, second, third] = relatedProducts!;
  const getPrice = (specialPrice: number | null) => ({ specialPrice, currency: 'AED' });
  const getProductDetail = await renderGiftCard({
    relatedProducts: [
      { ...first!, selectedPrice: { ...first!.selectedPrice!, ...getPrice(0) } },
      { ...second!, selectedPrice: { ...second!.selectedPrice!, ...getPrice(null) } },
      third!,
    ],
  });
  expect(screen.getAllByRole('radio', { name: /AED/ })).toHaveLength(2);
  select('AED\u00a00');
  expect(getProductDetail).toHaveBeenCalledWith(first!._id);
});

test('each step opens once the previous one is valid, and editing one hides the payment', async () => {
  await renderGiftCard();
  expect(screen.queryByPlaceholderText('Name')).toBeNull();
  select('Gold');
  type('Name', 'Noor');
  type('Email', 'noor@example');
  press('CONTINUE');
  expect(screen.queryByPlaceholderText('First name')).toBeNull();
  type('Email', 'noor@example.ae');
  select('Later');
  press('CONTINUE');
  screen.getByText('Please choose a Date and Time');
  select('Now');
  press('CONTINUE');
  await screen.findByPlaceholderText('First name');

  type('First name', 'Huda');
  type('Last name', 'Saif');
  type('Email', 'huda@example.com');
  type('Mobile number', '551234567');
  press('CONTINUE');
  await screen.findByRole('button', { name: 'PROCEED TO PAYMENT' });

  // Editing the recipient blocks the payment, but keeps the typed card.
  type('Card number', '4111');
  fireEvent.press(screen.getAllByRole('button', { name: 'Edit' })[0]!);
  expect(screen.queryByRole('button', { name: 'PROCEED TO PAYMENT' })).toBeNull();
  press('CONTINUE');
  await screen.findByRole('button', { name: 'PROCEED TO PAYMENT' });
  screen.getByDisplayValue('4111');

  select('Buy for yourself');
  expect(screen.queryByPlaceholderText('First name')).toBeNull();
  select('Teal');
  await waitFor(() => expect(screen.getByPlaceholderText('First name').props.value).toBe('Huda'));
  expect(screen.queryByText('Recipient')).toBeNull();
  await act(async () => {});
});

test('without the second card provider, gift cards are paid for on a payment page', () => {
  const setting = jest.replaceProperty(env, 'CARD_PROVIDER_URL', '');
  store.dispatch(setCountry('om'));
  renderWithProviders(<PaymentStep placeOrder={jest.fn()} />);
  setting.restore();
  screen.getByRole('button', { name: 'PROCEED TO PAYMENT' });
  expect(screen.queryByPlaceholderText('Card number')).toBeNull();
});

const contact = {
  firstName: 'Huda',
  lastName: 'Saif',
  email: 'huda@example.com',
  mobile: '551234567',
};
const recipient = {
  name: 'Noor',
  email: 'noor@example.com',
  mobile: '',
  note: 'Eid!',
  shouldNotifyBySms: false,
  isScheduled: false,
  deliverAt: '',
};

const placeOrder = async (shareTo: GiftCardForm['shareTo']) =>
  placeGiftCardOrder(
    {
      cardType: { name: 'Teal', type: 'teal' },
      shareTo,
      recipient,
      contact,
      product: await loadGiftCard(),
    },
    'payfort',
  );
const getLastOrder = () => [...orders(shop).values()].at(-1);

test.each([
  ['friend', { name: 'Noor', email: 'noor@example.com' }],
  ['myself', { name: 'Huda Saif', email: 'huda@example.com' }],
] as const)('a gift card for "%s" is sent to the right recipient', async (shareTo, expected) => {
  await placeOrder(shareTo);
  expect(getLastOrder()?.giftCards?.[0]).toMatchObject({
    design: 'Teal',
    image: expect.stringContaining('teal'),
    recipient: expected,
  });
});
