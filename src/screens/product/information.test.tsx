import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';

import { renderWithProviders } from '#/components/testing';
import { IN_STORE_CODE } from '#/core/constants/storageKeys';
import type { ProductDetail } from '#/core/records/catalogue';
import { type Navigator, registerNavigator } from '#/core/routes';
import { browser } from '#/platform/browser';
import { clipboard } from '#/platform/clipboard';
import { getScreensAndSettings } from '#/services/content';

import { skuOf } from '../../../backend/data/products';
import { testBackend } from '../../../backend/testing';
import { openBanner } from './content/banners/openBanner';
import { PdpInStore, ProductAttributes, PromotionBanner } from './information';
import { fetchProduct } from './load/useProduct';
import { type ProductPage, ProductPageContext } from './page';

jest.mock('#/platform/browser', () => ({ browser: { open: jest.fn(async () => {}) } }));
testBackend();

const opened = jest.fn();
registerNavigator({ push: opened, goHome: () => opened('home') } as unknown as Navigator);

beforeEach(() => getScreensAndSettings({ language: 'en', country: 'ae' }));

async function open(section: ReactElement, id: string) {
  const { data } = await fetchProduct({ id });
  const page = { product: data as ProductDetail, otherProductFields: {} } as ProductPage;
  renderWithProviders(<ProductPageContext value={page}>{section}</ProductPageContext>);
  // The section asks the device what it keeps.
  await act(async () => {});
}

const press = async (name: string | RegExp) =>
  fireEvent.press(await screen.findByRole('button', { name }));

test('a coupon’s code can be copied', async () => {
  const write = jest.spyOn(clipboard, 'write');
  await open(<PromotionBanner />, skuOf('sofa', 'teal'));
  await press('10% off your order');
  await press('Copy');
  await screen.findByRole('button', { name: 'Copied' });
  expect(write).toHaveBeenCalledWith('WELCOME10');
});

test('banners lead into the app by their mode, and out of it without one', async () => {
  const follow = (targetMode: string | null, isInternal = true) =>
    openBanner({ appLink: { isInternal, targetMode, targetLink: 'x' } } as never, () =>
      opened('coupon'),
    );
  for (const mode of ['PLP', 'pdp', 'landingpage', 'Home', 'popup', 'Landing Page', null])
    follow(mode);
  expect(opened.mock.calls.map(([screenName]) => screenName)).toEqual([
    'PLP',
    'PDP',
    'LandingPage',
    'home',
    'coupon',
  ]);
  follow('popup', false);
  // It has no page to show.
  expect(browser.open).not.toHaveBeenCalled();
});

test('the store that was chosen is there the next time, as long as it has the product', async () => {
  await open(<PdpInStore />, skuOf('sofa', 'teal'));
  await press('stores');
  fireEvent.press(await screen.findByRole('radio', { name: 'Velmora Home, Al Quoz' }));
  await screen.findByText('In stock at this store');
  await waitFor(async () => expect(await IN_STORE_CODE.get()).toBe('AE01'));

  screen.unmount();
  await open(<PdpInStore />, skuOf('sofa', 'sand'));
  await screen.findByText('Velmora Home, Al Quoz');
  screen.unmount();
  await act(() => IN_STORE_CODE.set('BH01'));
  await open(<PdpInStore />, skuOf('sofa', 'sand'));
  screen.getByRole('button', { name: 'stores' });
});

test('a note tells what does not come with a bed; links lead to the retailer’s site', async () => {
  await open(<ProductAttributes />, skuOf('bed', 'oatmeal'));
  screen.getByText(/Mattress sold separately/);
  expect(screen.queryByText('Mattress included')).toBeNull();
  await press('Care and returns');
  fireEvent.press(screen.getByRole('link', { name: 'return policy' }));
  await waitFor(() => expect(browser.open).toHaveBeenCalled());
  expect(jest.mocked(browser.open).mock.lastCall?.[0]).toMatch(/\/web\/ae\/en\/return-policy\?/);
});
