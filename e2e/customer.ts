import { expect, type Page } from '@playwright/test';

import { DEMO_PASSWORD } from '../backend/shop/customers/demo';
import { fillCart, signIn as openSession } from '../backend/testing';
import type { Backend } from './fixtures';

interface Session {
  /** Email address of the signed-in customer, or `null` for a guest. */
  customer?: string | null;
  /** Quantities in the cart by SKU. */
  items?: Record<string, number>;
}

/** Opens the app with an existing session and cart, without going through sign-in and shopping. */
export async function openAsReturningCustomer(
  page: Page,
  { shop }: Backend,
  url: string,
  { customer = 'layla@example.com', items }: Session = {},
) {
  const cart = items && fillCart(shop, { customer, items });
  const storedValues = customer
    ? { VL_ONLINE_AUTH_TOKEN: openSession(shop, customer) }
    : { VL_ONLINE_GUEST_TOKEN: cart?._id ?? '' };
  // A lightweight page of the same origin, to set the local storage before the app loads.
  await page.goto('/outbox');
  await page.evaluate((values) => Object.assign(localStorage, values), storedValues);
  await page.goto(url);
}

/** Signs in on the account tab. */
export async function signIn(page: Page, email?: string) {
  await page.goto('/');
  await page.getByRole('button', { name: 'Me', exact: true }).click();
  await page.getByRole('button', { name: 'Sign in or sign up' }).click();
  await completeSignIn(page, email);
  await expect(page.getByRole('button', { name: 'Orders', exact: true })).toBeVisible();
}

/** Completes the open sign-in sheet. */
export async function completeSignIn(page: Page, email = 'layla@example.com') {
  const sheet = page.getByRole('dialog', { name: 'Sign In or Sign up' });
  await sheet.getByRole('textbox').fill(email);
  await sheet.getByRole('button', { name: 'CONTINUE' }).click();
  await sheet.getByPlaceholder('Password').fill(DEMO_PASSWORD);
  await sheet.getByRole('button', { name: 'CONTINUE' }).click();
}
