import { fireEvent, screen } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import type { CartOutput } from '#/core/records/cart';
import { store } from '#/core/store';
import { setScreenSettings } from '#/core/store/screen';
import { setCartData } from '#/core/store/checkout';
import { PayCard } from '#/screens/product/payLater/PayCard';

import { testBackend } from '../../../../backend/testing';
import { getAmountToSplit, getPayLaterProviders } from './BuyNowPayLater';
import { EasyEmiPlans } from './EasyEmiPlans';

testBackend();

const emi = {
  componentName: 'MY_CART_EMI_PLAN',
  componentData: {},
  config: { show: true, showInCheckout: true, noOfInstallments: 0 },
};
const items = [{ screenName: 'My Cart', componentsCollection: { items: [emi] } }];

const nudge = (amount: string) => `Add more AED\u00a0${amount} to get 0% Interest free EMI`;
const offer = (amount: string) => `0% Interest free installments for AED\u00a0${amount} /month`;

test.each<[total: number, inCart?: string, atCheckout?: string]>([
  [699],
  [699.01, nudge('300')],
  [850.5, nudge('149')],
  [999, offer('41.63')],
  [1200, offer('50'), offer('50')],
])('instalment offer for a total of %d, in the cart: %s, at checkout: %s', (total, ...expected) => {
  store.dispatch(setScreenSettings({ screensCollection: { items } }));
  const cart = {
    grandTotal: total + 10,
    paymentMethod: { code: 'cashondelivery', charge: 10 },
    countryInfo: { currency: 'AED' },
  };
  store.dispatch(setCartData(cart as CartOutput));
  for (const [index, label] of [expected[0], expected[1]].entries()) {
    renderWithProviders(<EasyEmiPlans atCheckout={index === 1} />);
    expect(screen.queryByRole('button')?.props.accessibilityLabel).toBe(label);
    screen.unmount();
  }
});

test('all providers are offered as soon as one of them accepts the amount', () => {
  const list = [
    { id: 'B', show: true, orderNo: 2, minLimit: 500, maxLimit: 10000 },
    { id: 'A', show: true, orderNo: 1, minLimit: 100, maxLimit: 3000 },
    { id: 'C', show: false, minLimit: 0, maxLimit: 99999 },
  ];
  const offered = (total: number) => getPayLaterProviders(total, list).map(({ id }) => id);
  expect([99, 100, 4000, 10000, 10001].map(offered)).toEqual([
    [],
    ['A', 'B'],
    ['A', 'B'],
    ['A', 'B'],
    [],
  ]);
  const cart = (code: string) => ({ grandTotal: 1010, paymentMethod: { code, charge: 10 } });
  expect(getAmountToSplit(cart('cashondelivery') as CartOutput)).toBe(1000);
  expect(getAmountToSplit(cart('checkout') as CartOutput)).toBe(1010);
});

test('a provider’s card shows the instalment, and expands to show the steps', () => {
  const provider = {
    id: 'A',
    noOfInstallments: 4,
    header: '4 payments of ${amount}',
    steps: [{ description: 'Choose it at checkout' }],
  };
  renderWithProviders(<PayCard provider={provider} amount={{ total: 1001, currency: 'AED' }} />);
  expect(screen.queryByText('Choose it at checkout')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: '4 payments of AED\u00a0250.25' }));
  screen.getByText('Choose it at checkout');
});
