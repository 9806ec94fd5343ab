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

const openScreen = jest.fn();
registerNavigator({ push: openScreen, goHome: () => openScreen('home') } as unknown as Navigator);

beforeEach(() => getScreensAndSettings({ language: 'en', country: 'ae' }));

async function open(section: ReactElement, id: string) {
  const { data } = await fetchProduct({ id });
  const page = { product: data as ProductDetail, otherProductFields: {} } as ProductPage;
  renderWithProviders(<ProductPageContext value={page}>{section}</ProductPageContext>);
  // The section reads from the device storage.
  await act(async () => {});
}

const press = async (name: string | RegExp) =>
  fireEvent.press(await screen.findByRole('button', { name }));

test('the coupon code of a promotion banner can be copied', async () => {
  const write = jest.spyOn(clipboard, 'write');
  await open(<PromotionBanner />, skuOf('sofa', 'teal'));
  await press('10% off your order');
  await press('Copy');
  await screen.findByRole('button', { name: 'Copied' });
  expect(write).toHaveBeenCalledWith('WELCOME10');
});

test('a banner opens the screen for its target mode, and nothing if it has none', async () => {
  const tapBanner = (targetMode: string | null, isInternal = true) =>
    openBanner({ appLink: { isInternal, targetMode, targetLink: 'x' } } as never, () =>
      openScreen('coupon'),
    );
  for (const mode of ['PLP', 'pdp', 'landingpage', 'Home', 'popup', 'Landing Page', null])
    tapBanner(mode);
  expect(openScreen.mock.calls.map(([screenName]) => screenName)).toEqual([
    'PLP',
    'PDP',
    'LandingPage',
    'home',
    'coupon',
  ]);
  tapBanner('popup', false);
  // It has no page to show.
  expect(browser.open).not.toHaveBeenCalled();
});

test('the selected store is preselected next time, if it has the product', async () => {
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

test('a note shows what is sold separately, and links in the description open the website', async () => {
  await open(<ProductAttributes />, skuOf('bed', 'oatmeal'));
  screen.getByText(/Mattress sold separately/);
  expect(screen.queryByText('Mattress included')).toBeNull();
  await press('Care and returns');
  fireEvent.press(screen.getByRole('link', { name: 'return policy' }));
  await waitFor(() => expect(browser.open).toHaveBeenCalled());
  expect(jest.mocked(browser.open).mock.lastCall?.[0]).toMatch(/\/web\/ae\/en\/return-policy\?/);
});
