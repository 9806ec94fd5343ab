/*
 * Tests how links from outside lead into the app, and how the browser history behaves afterwards.
 * The links arrive as plain addresses, through the backend as deferred links, or from a page of
 * the retailer shown in a frame. Most tests open an address and compare the one the app ends up
 * with, since links are rewritten to the app's own routes. Pages that belong to the website are
 * the exception: they get a tab of their own.
 */
import { allProducts } from '../backend/shop/catalogue';
import { deferredLinks, collectedEvents } from '../backend/shop/collectedEvents';
import { expect, test } from './fixtures';
import { button } from './page';

const home = { name: 'Home', exact: true };

test('a link in an email opens its product, and is attributed to the campaign', async ({
  page,
  backend,
}) => {
  const [product] = allProducts(backend.shop);
  await page.goto(`/om/en/p/${product?.urlKey}?utm_source=mail&utm_campaign=spring`);
  // The path of the link is replaced by the product route, which carries the same key as a
  // parameter. The double backslash makes the question mark literal.
  await expect(page).toHaveURL(new RegExp(`/shop/product\\?urlKey=.*${product?.urlKey}`));

  // Before the first tap, the browser’s back button leaves the website.
  await page
    .getByText(product?.name.en ?? '')
    .first()
    .click();
  await page.goBack();
  await expect(page.getByRole('button', home)).toBeVisible();
  // Events may arrive after the page is shown, hence the polling. Searching the serialized events
  // finds the campaign at any depth.
  await expect
    .poll(() => JSON.stringify(collectedEvents(backend.shop).get('analytics')))
    .toContain('"campaign":"spring"');
});

test.describe('in Bahrain', () => {
  test.use({ locale: 'en-BH' });

  test('a deep link opens once the country is selected', async ({ page }) => {
    await page.goto('/bh/en/landing/new-season');
    // The app asks for the country first, so it must remember the link until one is selected.
    await page.getByRole('button', { name: 'Bahrain' }).click();
    await expect(page).toHaveURL(/\/shop\/page\?pageId=new-season/);
  });
});

for (const { url, heading } of [
  { url: '/ae/en/privacy-policy', heading: 'Privacy' },
  { url: '/reset-password?key=1', heading: 'Choose a new password' },
]) {
  test(`a link to a page of the website opens in a new tab: ${url}`, async ({ page, context }) => {
    // Starts listening before the navigation, because the tab can open while the page is still
    // loading, and an earlier event would be missed.
    const newTab = context.waitForEvent('page');
    await page.goto(url);
    await expect((await newTab).getByRole('heading', { level: 1 })).toHaveText(heading);
    await expect(page.getByRole('button', home)).toBeVisible();
  });
}

test('links to the shop on a page of the retailer open in the app', async ({ page }) => {
  await page.goto('/shop/account');
  // A frame locator is resolved anew on each use, so it also finds the frame that the second
  // openTerms shows.
  const website = page.frameLocator('iframe');
  const openTerms = async () => {
    await button(page, 'Terms and conditions').click();
    await expect(website.getByRole('heading', { level: 1 })).toBeVisible();
  };
  await openTerms();
  await website.getByRole('link', { name: 'Velmora Home' }).click();
  await expect(button(page, 'Sofas').first()).toBeVisible();

  await button(page, 'Me').click();
  await openTerms();
  // This runs inside the frame, so window is that of the website. It covers navigation by a
  // script, after the click on a link above.
  await website.locator('body').evaluate(() => window.location.assign('/ae/en/landing/new-season'));
  await expect(page).toHaveURL(/\/shop\/page\?pageId=new-season/);
});

test('a deferred deep link opens its page on the first start', async ({ page, backend }) => {
  const deferredLink = 'dovuziroroz://app/ae/en/landing/new-season';
  // The link must be waiting in the backend before the app starts.
  deferredLinks(backend.shop).push({ campaign: 'spring', deferredLink });
  await page.goto('/');
  await expect(page).toHaveURL(/\/shop\/page\?pageId=new-season/);
});

test('an ad link opens its page in the browser', async ({ page }) => {
  // The prefix, the trailing slash, the campaign parameter and the fragment must not prevent the
  // page from being found.
  await page.goto('/go/ae/en/landing/new-season/?adj_adgroup=spring#top');
  await expect(page).toHaveURL(/\/shop\/page\?pageId=new-season/);
});

test('the back button returns to the product list after a reload', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Sofas' }).first().click();
  await page.getByRole('button', { name: /^Alba/ }).first().click();
  await expect(page).toHaveURL(/\/shop\/product/);

  // Reloading discards everything the app keeps in memory, so “Back” can't depend on that.
  await page.reload();
  await page.getByRole('button', { name: 'Back' }).first().click();
  await expect(page).toHaveURL(/\/shop\/products\?/);
  await expect(page.getByRole('button', { name: /^Alba/ }).first()).toBeVisible();
  // Leads to the home page only if “Back” returned to the existing history entry. If it had added
  // another one, this would open the product again.
  await page.goBack();
  await expect(page).toHaveURL('/');
});
