import { expect, type Page } from '@playwright/test';

import { DEMO_PASSWORD } from '../backend/shop/customers/demo';
import { fillCart, signIn as openSession } from '../backend/testing';
import type { Backend } from './fixtures';

interface Shopper {
  /** The address of a customer who is signed in; a guest for `null`. */
  customer?: string | null;
  /** What the cart holds: SKUs with their quantities. */
  items?: Record<string, number>;
}

/** Opens the app for somebody who has been here before: no press is needed to sign in or to shop. */
export async function openAsReturningCustomer(
  page: Page,
  { shop }: Backend,
  address: string,
  { customer = 'layla@example.com', items }: Shopper = {},
) {
  const cart = items && fillCart(shop, { customer, items });
  const kept = customer
    ? { VL_ONLINE_AUTH_TOKEN: openSession(shop, customer) }
    : { VL_ONLINE_GUEST_TOKEN: cart?._id ?? '' };
  // A small page of the same site can write down what the browser keeps for it.
  await page.goto('/outbox');
  await page.evaluate((values) => Object.assign(localStorage, values), kept);
  await page.goto(address);
}

/** Signs in from the account tab, and stays there. */
export async function signIn(page: Page, email?: string) {
  await page.goto('/');
  await page.getByRole('button', { name: 'Me', exact: true }).click();
  await page.getByRole('button', { name: 'Sign in or sign up' }).click();
  await completeSignIn(page, email);
  await expect(page.getByRole('button', { name: 'Orders', exact: true })).toBeVisible();
}

/** Answers the sheet that asks who is shopping. */
export async function completeSignIn(page: Page, email = 'layla@example.com') {
  const sheet = page.getByRole('dialog', { name: 'Sign In or Sign up' });
  await sheet.getByRole('textbox').fill(email);
  await sheet.getByRole('button', { name: 'CONTINUE' }).click();
  await sheet.getByPlaceholder('Password').fill(DEMO_PASSWORD);
  await sheet.getByRole('button', { name: 'CONTINUE' }).click();
}
