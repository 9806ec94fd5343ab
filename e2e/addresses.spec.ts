/*
 * Tests how guests and customers choose, save, edit and delete delivery addresses, on the way to
 * checkout and elsewhere. The usual path is shared: `goToCheckout` opens a cart as a guest,
 * `chooseLocation` picks a search result on the map, and `fillAddressForm` completes the address.
 * They have to run in this order, because the form follows the confirmed map. The remaining steps
 * cover refusals, going back and reloading, where input or a choice could get lost.
 */
import type { Page } from '@playwright/test';

import { skuOf } from '../backend/data/products';
import { openAsReturningCustomer, completeSignIn } from './customer';
import { button } from './page';
import { expect, type Backend, test } from './fixtures';

/**
 * Ends only when the map is hidden, so that callers can go on with the next screen. `result` must
 * match a single button, while the last of the confirm buttons is used if there are several.
 */
async function chooseLocation(page: Page, search: string, result: string | RegExp) {
  const map = page.getByRole('region', { name: 'Map' });
  await expect(map).toBeVisible();
  await page.getByPlaceholder('Search').fill(search);
  await page.getByRole('button', { name: result }).click();
  await page
    .getByRole('button', { name: /^CONFIRM/ })
    .last()
    .click();
  await expect(map).toBeHidden();
}

/**
 * Doesn't wait for the outcome, so that it also serves for input that is refused. Filling replaces
 * earlier text, which allows a second call on the same form, as with the mobile number `12` and
 * then a valid one.
 */
async function fillAddressForm(page: Page, mobile: string) {
  await page.getByPlaceholder('First name').fill('Sara');
  await page.getByPlaceholder('Last name').fill('Haddad');
  await page.getByPlaceholder('Mobile number').fill(mobile);
  await page.getByPlaceholder('Apartment').fill('Flat 12');
  await button(page, 'SAVE ADDRESS').click();
}

async function goToCheckout(page: Page, backend: Backend) {
  const items = { [skuOf('armchair', 'mustard')]: 1 };
  // Without a customer, the checkout button leads to a choice between signing in and continuing as
  // a guest, which the callers then make.
  await openAsReturningCustomer(page, backend, '/shop/my-cart', { customer: null, items });
  await button(page, 'CHECKOUT').click();
}

test('a guest chooses an address on the map and continues to checkout', async ({
  page,
  backend,
}) => {
  await goToCheckout(page, backend);
  await page.getByRole('button', { name: 'CHECKOUT AS A GUEST' }).click();
  await page.getByPlaceholder('Email', { exact: true }).fill('guest@example.com');
  await page.getByRole('button', { name: 'CONTINUE', exact: true }).last().click();

  await chooseLocation(page, 'marina', /^Dubai Marina - /);
  await fillAddressForm(page, '12');
  await expect(page.getByText('Please enter a valid UAE mobile number')).toBeVisible();
  // The country code, the extra 0 and the spaces must all be accepted in a number that customers
  // may paste like this.
  await fillAddressForm(page, '+971 050 123 4567');
  await expect(page.getByText('Ship To')).toBeVisible();
  await expect(page.getByText(/^Flat 12, Dubai Marina/)).toBeVisible();
});

test('the delivery area of a guest is remembered across screens', async ({ page }) => {
  await page.goto('/ae/en/furniture/living-room');
  await button(page, /Select your area$/).click();
  await chooseLocation(page, 'deira', /^Deira - /);
  await expect(page.getByText('Address updated successfully')).toBeVisible();
  await expect(button(page, /Select your area$/)).toBeHidden();

  // Loads the app anew, so the area has to survive outside the memory of the page.
  await page.goto('/');
  await page.getByRole('button', { name: /^Deliver to Deira/ }).click();
  await expect(page.getByPlaceholder('Search')).toHaveValue(/Deira/);
});

test('a new customer adds an address before checkout and another one during checkout', async ({
  page,
  backend,
}) => {
  await goToCheckout(page, backend);
  await completeSignIn(page, 'noor@example.com');
  await expect(page.getByRole('region', { name: 'Map' })).toBeVisible();
  // Leaving the map without an address must lead back to the cart, from where checkout asks for a
  // location again.
  await page.goBack();
  await button(page, 'CHECKOUT').click();
  await chooseLocation(page, 'mirdif', /^Mirdif - /);

  const message = 'Please try again in a minute';
  // The backend refuses the new address with this message, which the form has to show. After the
  // fault is cleared, the form is saved again without being refilled, which proves that it has
  // kept the input.
  backend.faults.set({ service: 'customer', operation: 'createAddress', kind: 'refuse', message });
  await fillAddressForm(page, '501234567');
  await expect(page.getByText(message)).toBeVisible();
  backend.faults.clear();
  await button(page, 'SAVE ADDRESS').click();
  await expect(page.getByText('Ship To')).toBeVisible();
  await expect(page.getByText(/^Flat 12, Mirdif/)).toBeVisible();

  await button(page, 'SKIP').click();
  await button(page, 'Change').click();
  await button(page, 'Add a new address').click();
  await chooseLocation(page, 'deira', /^Deira - /);
  await fillAddressForm(page, '501234567');
  await expect(page.getByText(/^Flat 12, Deira/).last()).toBeVisible();
  // The delivery times reopen, because they depend on the address.
  await button(page, 'SKIP').click();
  await expect(page.getByRole('dialog')).toBeHidden();
  // A single step back must reach the cart: the map and the form for the second address may not
  // remain in the history.
  await page.goBack();
  await expect(page.getByText('My Cart (1)')).toBeVisible();
});

test('a customer edits, deletes and adds an address', async ({ page, backend }) => {
  await openAsReturningCustomer(page, backend, '/');
  await page.getByRole('button', { name: /^Deliver to Al Wasl Road/ }).click();

  // Matches both names because the saved addresses are Layla's, while `fillAddressForm` enters
  // Sara. The locator is evaluated anew at each check, so it follows the edits, the deletion and
  // the addition below.
  const addresses = page.getByRole('radio', { name: /Layla|Sara/ });
  await button(page, /^Edit: /)
    .last()
    .click();
  await page.getByPlaceholder('Apartment').fill('Desk 7');
  await button(page, 'SAVE ADDRESS').click();
  await expect(addresses.last()).toHaveAccessibleName(/Desk 7, Sheikh Zayed Road/);

  // There are two addresses but one delete button, so just one of them can be deleted here.
  await expect(button(page, /^Delete Address\? /)).toHaveCount(1);
  await button(page, /^Delete Address\? /).click();
  await page.getByRole('dialog').getByRole('button', { name: 'CONFIRM' }).click();
  await expect(addresses).toHaveCount(1);

  await button(page, 'Add a new address').click();
  await chooseLocation(page, 'mirdif', /^Mirdif - /);
  await fillAddressForm(page, '501234567');
  await expect(addresses).toHaveCount(2);
  // The new address is expected at the top of the list, ahead of the older one.
  await expect(addresses.first()).toHaveAccessibleName(/Flat 12, Mirdif/);
});

test('locations abroad are rejected, and another saved address can become the default', async ({
  page,
  context,
  backend,
}) => {
  await context.grantPermissions(['geolocation']);
  // These coordinates lie in Riyadh, outside the United Arab Emirates. The permission is granted
  // beforehand, so that no browser prompt gets in the way of "Locate me".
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
  // Waits until the screen has closed after confirming. Navigating earlier could interrupt the
  // change before it is saved.
  await expect(work).toBeHidden();
  await page.goto('/shop/addresses');
  // The default address comes first, so its position after a fresh load shows that the choice was
  // stored.
  await expect(page.getByRole('radio').first()).toHaveAccessibleName(/Business Bay/);
});
