import type { Locator, Page } from '@playwright/test';

import { skuOf } from '../backend/data/products';
import { openAsReturningCustomer } from './customer';
import { button, type } from './page';
import { expect, test } from './fixtures';

test('card details can be corrected in the middle', async ({ page, backend }) => {
  const items = { [skuOf('cushion', 'teal')]: 8 };
  await openAsReturningCustomer(page, backend, '/shop/checkout', { items });
  await page.getByRole('radio', { name: 'Credit or debit card' }).click();
  await button(page, '+ Add New Card').click();

  const number = page.getByPlaceholder('Card number');
  await type(number, '5123956789012346');
  await moveCaretBefore(number, '567');
  await press(page, 'Backspace', '4');
  await expect(number).toHaveValue(/^5123\s4567\s8901\s2346$/);
  await press(page, 'Backspace', 'Backspace', 'Backspace', '٢', '٣', 'Delete', '٤');
  await expect(number).toHaveValue(/^5122\s3467\s8901\s2346$/);

  const expiry = page.getByPlaceholder('MM/YY');
  await type(expiry, '0930');
  await moveCaretBefore(expiry, '/');
  await press(page, 'Backspace');
  await expect(expiry).toHaveValue('0/30');
  await press(page, 'Backspace', '1', '٢');
  await expect(expiry).toHaveValue('12/30');
});

test('a mobile number can be corrected in the middle with Arabic digits', async ({
  page,
  backend,
}) => {
  await openAsReturningCustomer(page, backend, '/ae/en', { customer: null });
  await button(page, 'Request a callback').click();
  const mobile = page.getByPlaceholder('Mobile Number');
  await type(mobile, '501234567');
  await moveCaretBefore(mobile, '4567');
  await press(page, 'Backspace', 'Backspace', '٨', '٩');
  await expect(mobile).toHaveValue('501894567');
});

const moveCaretBefore = (field: Locator, text: string) =>
  field.evaluate((input: HTMLInputElement, next) => {
    const position = input.value.indexOf(next);
    input.setSelectionRange(position, position);
  }, text);

async function press(page: Page, ...keys: string[]) {
  for (const key of keys)
    await (/^[٠-٩]$/.test(key) ? page.keyboard.insertText(key) : page.keyboard.press(key));
}
