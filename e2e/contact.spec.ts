import { outbox } from '../backend/shop/outbox';
import { openAsReturningCustomer } from './customer';
import { button } from './page';
import { expect, test } from './fixtures';

test('a callback request reaches customer care, and the form keeps its input', async ({
  page,
  backend,
}) => {
  await openAsReturningCustomer(page, backend, '/ae/en', { customer: null });
  await button(page, 'Request a callback').click();
  const dialog = page.getByRole('dialog', { name: 'Request a Callback' });
  await dialog.getByRole('button', { name: 'SUBMIT' }).click();
  await expect(dialog.getByText('Name is required!')).toBeVisible();
  await dialog.getByPlaceholder('Name').fill('Huda');
  await dialog.getByPlaceholder('Mobile Number').fill('551234567');
  await dialog.getByRole('button', { name: 'Please select request type' }).click();
  await dialog.getByRole('radio', { name: 'Product Enquiries' }).click();
  await dialog.getByRole('button', { name: 'SUBMIT' }).click();
  await expect(dialog.getByText('Thank you for contacting us.')).toBeVisible();
  expect(outbox(backend.shop)[0]?.text).toBe('Please call Huda on 551234567: Product Enquiries');

  await page.keyboard.press('Escape');
  await expect(dialog).toBeHidden();
  await button(page, 'Request a callback').click();
  await expect(dialog.getByPlaceholder('Name')).toHaveValue('Huda');
});

test('a flooring enquiry includes the area that its boxes cover', async ({ page, backend }) => {
  await page.goto('/shop/product?productId=60310');
  await page.getByRole('textbox', { name: 'Area in m²' }).fill('10');
  await button(page, 'Enquire now').click();
  const sheet = page.getByRole('dialog', { name: 'Speak to us' });
  await sheet.getByRole('radio', { name: 'Velmora Home, Al Quoz' }).click();
  await sheet.getByPlaceholder('First Name').fill('Huda');
  await sheet.getByPlaceholder('Last Name').fill('Saif');
  await sheet.getByPlaceholder('Email').fill('huda@example.com');
  await sheet.getByPlaceholder('Mobile').fill('551234567');
  await sheet.getByPlaceholder('Comments').fill('Is it good for a terrace?');
  await sheet.getByRole('button', { name: 'Submit' }).click();
  await expect(page.getByText('Submitted successfully')).toBeVisible();
  expect(outbox(backend.shop)[0]?.text).toMatch(
    /60310, 10\.08 m².*Al Quoz: Is it good for a terrace\?$/,
  );
});
