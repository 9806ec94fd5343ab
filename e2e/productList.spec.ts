/*
 * Covers the product list's scroll position, filters, sort order and recovery from a failed
 * request. The list loads lazily, so `scrollTo` brings distant products into view. Products are
 * recognised by their names, which ties the expectations to the backend's data and prices.
 */
import { button, scrollTo } from './page';
import { expect, test } from './fixtures';

test('going back restores the product list’s scroll position', async ({ page }) => {
  await page.goto('/ae/en/furniture');
  await expect(button(page, 'Layla Bedroom Set')).toBeVisible();

  // On the third page, so scrolling has to load the next page twice.
  const sofa = button(page, 'Marlo Corner Sofa, Olive');
  await scrollTo(page, sofa);
  // Taken after `scrollTo` has let the list settle. Going back has to reproduce this box exactly,
  // so a row that still changed its height would fail the comparison.
  const position = await sofa.boundingBox();

  await sofa.click();
  await expect(page).toHaveURL(/\/shop\/product\?/);
  await page.goBack();
  await expect(sofa).toBeInViewport();
  expect(await sofa.boundingBox()).toEqual(position);
});

test('a tag filters the list until it’s cleared', async ({ page }) => {
  await page.goto('/ae/en/furniture');
  const sofa = button(page, 'Alba 3-Seater Fabric Sofa, Sand');
  const sets = page.getByRole('checkbox', { name: 'Sets' });
  await expect(sofa).toBeVisible();
  await sets.click();
  await expect(sofa).toBeHidden();
  await expect(sets).toBeChecked();
  // A set has to remain, which shows that the list was filtered and not just emptied.
  await expect(button(page, 'Layla Bedroom Set')).toBeVisible();
  await sets.click();
  await expect(sofa).toBeVisible();
});

test('a link applies its filters and sort order to the list', async ({ page }) => {
  await page.goto('/ae/en/furniture?ft_color=Blue&order=price&dir=desc');
  // Excluding colons leaves out buttons such as "ADD TO CART: …", which also end with the
  // product's name.
  const names = page.getByRole('button', { name: /^[^:]+, Teal$/ });
  // With descending prices, the sofa has to come first and the chair last.
  await expect(names.first()).toHaveAccessibleName('Alba 3-Seater Fabric Sofa, Teal');
  await expect(names.last()).toHaveAccessibleName('Majlis Dining Chair, Teal');
  await expect(page.getByRole('button', { name: /, (Oak|White|Sand)$/ })).toHaveCount(0);
});

test('"Try again" reloads a failed product list', async ({ page, backend }) => {
  // Without a number of times, the fault lasts until it's cleared, which has to happen before the
  // retry.
  backend.faults.set({ service: 'listing', kind: 'down' });
  await page.goto('/ae/en/decor');
  const retry = page.getByRole('button', { name: 'Try again' });
  await expect(retry).toBeVisible();
  backend.faults.clear();
  await retry.click();
  await expect(page.getByRole('heading', { name: 'Décor & Lighting' })).toBeVisible();
  await expect(page.getByRole('button', { name: /^ADD TO CART/ }).first()).toBeVisible();
});

test('changing the sort order scrolls to the top, also if the list is cached', async ({ page }) => {
  await page.goto('/ae/en/furniture');
  const sortBy = async (order: string) => {
    await button(page, /^Sort/).click();
    await page.getByRole('radio', { name: order }).click();
  };
  const cheapest = button(page, 'Layla Bedside Table, Oak');
  await sortBy('Price: low to high');
  await expect(cheapest).toBeInViewport();
  await sortBy('Price: high to low');
  // The cheapest product marks the top of the ascending list, so it has to be out of view in the
  // descending one.
  await expect(cheapest).not.toBeInViewport();

  await scrollTo(page, button(page, 'Alba 3-Seater Fabric Sofa, Teal'));
  // Moves further away from the top, so that a list that kept its position would be noticed.
  await page.mouse.wheel(0, 2000);
  // This order was already loaded at the start of the test, so the list can come from the cache
  // here.
  await sortBy('Price: low to high');
  await expect(cheapest).toBeInViewport();
});
