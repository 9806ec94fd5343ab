import type { Page } from '@playwright/test';

import { skuOf } from '../backend/data/products';
import { openAsReturningCustomer, completeSignIn } from './customer';
import { button } from './page';
import { expect, type Backend, test } from './fixtures';

async function choosePlace(page: Page, search: string, place: string | RegExp) {
  const map = page.getByRole('region', { name: 'Map' });
  await expect(map).toBeVisible();
  await page.getByPlaceholder('Search').fill(search);
  await page.getByRole('button', { name: place }).click();
  await page
    .getByRole('button', { name: /^CONFIRM/ })
    .last()
    .click();
  await expect(map).toBeHidden();
}

async function tellWhoLivesThere(page: Page, mobile: string) {
  await page.getByPlaceholder('First name').fill('Sara');
  await page.getByPlaceholder('Last name').fill('Haddad');
  await page.getByPlaceholder('Mobile number').fill(mobile);
  await page.getByPlaceholder('Apartment').fill('Flat 12');
  await button(page, 'SAVE ADDRESS').click();
}

async function goToCheckout(page: Page, shop: Backend) {
  const goods = { [skuOf('armchair', 'mustard')]: 1 };
  await openAsReturningCustomer(page, shop, '/shop/my-cart', { customer: null, items: goods });
  await button(page, 'CHECKOUT').click();
}

test('a guest finds the place on the map, tells who lives there and gets to checkout', async ({
  page,
  backend,
}) => {
  await goToCheckout(page, backend);
  await page.getByRole('button', { name: 'CHECKOUT AS A GUEST' }).click();
  await page.getByPlaceholder('Email', { exact: true }).fill('guest@example.com');
  await page.getByRole('button', { name: 'CONTINUE', exact: true }).last().click();

  await choosePlace(page, 'marina', /^Dubai Marina - /);
  await tellWhoLivesThere(page, '12');
  await expect(page.getByText('Please enter a valid mobile number')).toBeVisible();
  await tellWhoLivesThere(page, '+971 050 123 4567');
  await expect(page.getByText('Ship To')).toBeVisible();
  await expect(page.getByText(/^Flat 12, Dubai Marina/)).toBeVisible();
});

test('the shop asks a guest once where to deliver', async ({ page }) => {
  await page.goto('/ae/en/furniture/living-room');
  await button(page, /Select your area$/).click();
  await choosePlace(page, 'deira', /^Deira - /);
  await expect(page.getByText('Address updated successfully')).toBeVisible();
  await expect(button(page, /Select your area$/)).toBeHidden();

  await page.goto('/');
  await page.getByRole('button', { name: /^Deliver to Deira/ }).click();
  await expect(page.getByPlaceholder('Search')).toHaveValue(/Deira/);
});

test('a new customer saves an address on the way to checkout, and another there', async ({
  page,
  backend,
}) => {
  await goToCheckout(page, backend);
  await completeSignIn(page, 'noor@example.com');
  await expect(page.getByRole('region', { name: 'Map' })).toBeVisible();
  await page.goBack();
  await button(page, 'CHECKOUT').click();
  await choosePlace(page, 'mirdif', /^Mirdif - /);

  const message = 'Please try again in a minute';
  backend.faults.set({ service: 'customer', operation: 'createAddress', kind: 'refuse', message });
  await tellWhoLivesThere(page, '501234567');
  await expect(page.getByText(message)).toBeVisible();
  backend.faults.clear();
  await button(page, 'SAVE ADDRESS').click();
  await expect(page.getByText('Ship To')).toBeVisible();
  await expect(page.getByText(/^Flat 12, Mirdif/)).toBeVisible();

  await button(page, 'SKIP').click();
  await button(page, 'Change').click();
  await button(page, 'Add a new address').click();
  await choosePlace(page, 'deira', /^Deira - /);
  await tellWhoLivesThere(page, '501234567');
  await expect(page.getByText(/^Flat 12, Deira/).last()).toBeVisible();
  // Another address has other times of delivery.
  await button(page, 'SKIP').click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await page.goBack();
  await expect(page.getByText('My Cart (1)')).toBeVisible();
});

test('a customer changes an address, deletes it and adds another', async ({ page, backend }) => {
  await openAsReturningCustomer(page, backend, '/');
  await page.getByRole('button', { name: /^Deliver to Al Wasl Road/ }).click();

  const addresses = page.getByRole('radio', { name: /Layla|Sara/ });
  await button(page, /^Edit: /)
    .last()
    .click();
  await page.getByPlaceholder('Apartment').fill('Desk 7');
  await button(page, 'SAVE ADDRESS').click();
  await expect(addresses.last()).toHaveAccessibleName(/Desk 7, Sheikh Zayed Road/);

  await expect(button(page, /^Delete Address\? /)).toHaveCount(1);
  await button(page, /^Delete Address\? /).click();
  await page.getByRole('dialog').getByRole('button', { name: 'CONFIRM' }).click();
  await expect(addresses).toHaveCount(1);

  await button(page, 'Add a new address').click();
  await choosePlace(page, 'mirdif', /^Mirdif - /);
  await tellWhoLivesThere(page, '501234567');
  await expect(addresses).toHaveCount(2);
  await expect(addresses.first()).toHaveAccessibleName(/Flat 12, Mirdif/);
});

test('nothing is delivered abroad; another saved address becomes the default', async ({
  page,
  context,
  backend,
}) => {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: 24.69, longitude: 46.685 });
  await openAsReturningCustomer(page, backend, '/shop/addresses');
  await button(page, 'Add a new address').click();
  await button(page, 'Locate me').click();
  await expect(page.getByText(/Riyadh/).last()).toBeVisible();
  await button(page, 'CONFIRM LOCATION').click();
  await expect(page.getByText('This location is outside of our service area')).toBeVisible();
  await button(page, 'OK').click();
  await button(page, 'Back').last().click();

  const work = page.getByRole('radio', { name: /Business Bay/ });
  await work.click();
  await button(page, 'CONFIRM').click();
  await expect(work).toBeHidden();
  await page.goto('/shop/addresses');
  await expect(page.getByRole('radio').first()).toHaveAccessibleName(/Business Bay/);
});
