import { expect, type Page } from '@playwright/test';

import { DEMO_PASSWORD } from '../backend/shop/customers/demo';

/** Signs in from the account tab, and stays there. */
export async function signIn(page: Page, email?: string) {
  await page.goto('/');
  await page.getByRole('button', { name: 'Me', exact: true }).click();
  await page.getByRole('button', { name: 'Sign in or sign up' }).click();
  await identify(page, email);
  await expect(page.getByRole('button', { name: 'My orders' })).toBeVisible();
}

/** Answers the sheet that asks who is shopping. */
export async function identify(page: Page, email = 'layla@example.com') {
  const sheet = page.getByRole('dialog', { name: 'Sign In or Sign up' });
  await sheet.getByRole('textbox').fill(email);
  await sheet.getByRole('button', { name: 'CONTINUE' }).click();
  await sheet.getByPlaceholder('Password').fill(DEMO_PASSWORD);
  await sheet.getByRole('button', { name: 'CONTINUE' }).click();
}
