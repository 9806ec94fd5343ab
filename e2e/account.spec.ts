/*
 * Tests the account screens of the app in a browser: profile, password, language and account
 * deletion. The tests act through the page, but reach into the backend's state for what a customer
 * would get outside the app, such as a code or link from the outbox, and to check the result of a
 * deletion. Most steps wait for a visible result before the next one, because the page updates
 * asynchronously.
 */
import { findCustomer } from '../backend/shop/customers';
import { DEMO_PASSWORD } from '../backend/shop/customers/demo';
import { sendPasswordResetLink } from '../backend/shop/customers/passwords';
import { outbox } from '../backend/shop/outbox';
import { openAsReturningCustomer } from './customer';
import { expect, test } from './fixtures';

test('changes to the profile and password are saved', async ({ page, backend }) => {
  await openAsReturningCustomer(page, backend, '/shop/account');
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  await press('Profile');
  await press('Edit');
  await page.getByPlaceholder('First name').fill('Mary Ann');
  await page.getByPlaceholder('Mobile').fill('507654321');
  await press('UPDATE PROFILE');
  const code = page.getByRole('textbox', { name: 'Code' });
  await expect(code).toBeVisible();
  // The outbox is read after the code field has appeared, when the message has been sent. The
  // first five digits in a row are taken as the code; without a match the field stays empty and
  // the test fails further down.
  await code.fill(/\d{5}/.exec(outbox(backend.shop)[0]?.text ?? '')?.[0] ?? '');
  await press('VERIFY & CONTINUE');
  await expect(page.getByText('Hello Mary Ann!').last()).toBeVisible();
  // After a reload the app has lost its state in memory, so the number must come from what was
  // saved.
  await page.reload();
  await expect(page.getByText('507654321')).toBeVisible();

  await press('Change password');
  await page.getByPlaceholder('Current password').fill(DEMO_PASSWORD);
  await page.getByPlaceholder('New Password').fill('my garden 2031');
  await page.getByPlaceholder('Confirm Password').fill('my garden 2031');
  await press('Update Password');
  await expect(page.getByPlaceholder('New Password')).toBeHidden();
});

test('a double tap on "Save" resets the password only once', async ({ page, backend }) => {
  const customer = findCustomer(backend.shop, 'layla@example.com')!;
  sendPasswordResetLink(backend.shop, customer, 'en');
  await page.goto(/http\S+/.exec(outbox(backend.shop)[0]?.text ?? '')?.[0] ?? '');
  await page.getByLabel('New password').fill('my garden 2031');
  // Set after the page has opened, so that it delays the submission. The answer is held back long
  // enough for the second tap to arrive while the first request is still pending.
  backend.faults.set({ service: 'web', kind: 'slow', delayMs: 300 });
  await page.getByRole('button', { name: 'Save' }).dblclick({ delay: 100 });
  await expect(page.getByText('Your password has been changed')).toBeVisible();
});

test('changing the language mirrors the layout and stays on the same screen', async ({
  page,
  backend,
}) => {
  await openAsReturningCustomer(page, backend, '/shop/account', { customer: null });
  // The second tap must not undo the change or open another screen, which the checks of the text,
  // address and direction below would reveal.
  await page.getByRole('button', { name: 'العربية' }).dblclick({ delay: 60 });
  await expect(page.getByText('الإعدادات')).toBeVisible();
  await expect(page).toHaveURL('/shop/account');
  await expect(page.locator('html')).toHaveAttribute('dir', 'rtl');
  await page.getByRole('button', { name: 'English' }).click();
  await expect(page.getByText('SETTINGS')).toBeVisible();
});

test('deleting the account warns about lost refunds and signs out', async ({ page, backend }) => {
  await openAsReturningCustomer(page, backend, '/shop/privacy');
  await page.getByRole('button', { name: 'DELETE MY ACCOUNT' }).click();
  await expect(
    page.getByText(/lose your points, your wallet balance and any refunds/),
  ).toBeVisible();
  await page.getByRole('dialog').getByRole('button', { name: 'DELETE' }).click();
  await expect(page.getByText('Your account has been deleted')).toBeVisible();
  // Looks in the backend itself, since the message on the page alone wouldn't prove that the
  // customer is gone.
  expect(findCustomer(backend.shop, 'layla@example.com')).toBeUndefined();

  await page.getByRole('button', { name: 'Me', exact: true }).click();
  await page.getByRole('button', { name: 'Sign in or sign up' }).click();
  await expect(page.getByRole('dialog')).toBeVisible();
});
