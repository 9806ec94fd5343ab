/*
 * Tests the loyalty programme from linking a membership to showing the points a purchase would
 * earn. The one-time code comes from the backend's outbox, as a customer would read it from a
 * message. The resulting barcode is checked by decoding a screenshot of it, so it must be readable
 * as an image and not just have the right label.
 */
import { readFileSync } from 'node:fs';

import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';

import { outbox } from '../backend/shop/outbox';
import { openAsReturningCustomer } from './customer';
import { expect, test } from './fixtures';

test('a customer links a membership and gets a barcode that can be scanned in stores', async ({
  page,
  backend,
}) => {
  await openAsReturningCustomer(page, backend, '/shop/account', { customer: 'yousef@example.com' });
  await page.getByRole('button', { name: 'Tovra points' }).click();
  await page.getByRole('button', { name: 'LINK HERE' }).click();
  const code = page.getByRole('textbox', { name: 'Code' });
  await expect(code).toBeVisible();
  // A wrong code comes first, to show that the form reports it and still accepts the right one.
  await code.fill('00000');
  await page.getByRole('button', { name: 'VERIFY' }).click();
  await expect(page.getByText('Invalid OTP')).toBeVisible();
  // Takes the first five consecutive digits of the first message in the outbox. Without a match,
  // the field stays empty and the verification can't succeed.
  await code.fill(/\d{5}/.exec(outbox(backend.shop)[0]?.text ?? '')?.[0] ?? '');
  await page.getByRole('button', { name: 'VERIFY' }).click();
  await expect(page.getByText('180 points')).toBeVisible();

  const barcode = page.getByRole('img', { name: '7100098834' });
  // The image element can exist before its bars are drawn, and a screenshot taken then would show
  // no code.
  await expect(barcode.locator('path').first()).toBeAttached();
  expect(await readBarcode(await barcode.screenshot())).toBe('7100098834');
});

test('the points to be earned are shown for products, sets and the cart', async ({
  page,
  backend,
}) => {
  // Two pieces, so the cart must show twice the points of the product page: 2 × 99.75 = 199.5.
  const items = { '20110': 2 };
  await openAsReturningCustomer(page, backend, '/shop/product?productId=20110', {
    customer: null,
    items,
  });
  await page.getByRole('button', { name: 'Earn 99.75 Tovra Points' }).click();
  await expect(page.getByRole('dialog', { name: 'What is Tovra?' })).toBeVisible();
  await page.goto('/shop/product?productId=70100');
  await expect(page.getByRole('button', { name: /^Earn \d/ })).toBeVisible();
  await page.goto('/shop/my-cart');
  await expect(
    page.getByRole('button', { name: 'Your Order Could Earn You 199.5 Tovra Points' }),
  ).toBeVisible();
});

async function readBarcode(image: Buffer) {
  const wasm = readFileSync(require.resolve('zxing-wasm/reader/zxing_reader.wasm'));
  // Passes the decoder's binary from the installed package, so it doesn't have to be fetched. The
  // copy ensures that the buffer holds exactly the bytes of the file.
  prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(wasm).buffer } });
  const [barcode] = await readBarcodes(new Uint8Array(image), { formats: ['Code128'] });
  // Undefined if no Code 128 barcode is found, so the comparison in the test fails.
  return barcode?.text;
}
