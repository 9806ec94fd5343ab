import { skuOf } from '../backend/data/products';
import { mockCameraWithBarcode } from './camera';
import { completeSignIn } from './customer';
import { button } from './page';
import { expect, test } from './fixtures';

const SOFA = 'Alba 3-Seater Fabric Sofa, Teal';
const ARABIC_SOFA = 'كنبة ألبا القماشية بثلاثة مقاعد، أزرق مخضر';

test('the filter count matches the filtered list, and "Reset" restores all products', async ({
  page,
}) => {
  await page.goto('/ae/en/furniture/living-room/sofas');
  await button(page, 'Filter').click();
  const sheet = page.getByRole('dialog', { name: 'Filter' });
  await sheet.getByRole('tab', { name: /^Colour/ }).click();
  await sheet.getByRole('checkbox', { name: /^Blue/ }).click();
  await sheet.getByRole('tab', { name: /^Price/ }).click();
  await sheet.getByRole('slider').last().press('ArrowLeft');
  const apply = sheet.getByRole('button', { name: /^APPLY: \d+ item/ });
  const count = Number(/\d+/.exec((await apply.getAttribute('aria-label')) ?? '')?.[0]);
  await apply.click();

  const wishlistButtons = page.getByRole('button', { name: 'Add to wishlist' });
  await expect(wishlistButtons).toHaveCount(count);
  await expect(button(page, SOFA)).toBeVisible();
  await page.reload();
  await expect(button(page, SOFA)).toBeVisible();
  await expect(wishlistButtons).toHaveCount(count);

  await button(page, 'Filter').click();
  await button(page, 'Reset').click();
  await expect(button(page, 'Alba 3-Seater Fabric Sofa, Sand')).toBeVisible();
});

test('a guest adds a search result to the wishlist after signing in, and moves it to the cart', async ({
  page,
}) => {
  await page.goto('/shop/search');
  await page.getByRole('searchbox').fill('sof');
  await button(page, 'Sofas').click();
  const wishlistButtons = page.getByRole('button', { name: 'Add to wishlist' });
  await expect(button(page, SOFA)).toBeVisible();
  await wishlistButtons.nth(1).click();
  await completeSignIn(page);
  await expect(button(page, /^Remove from wishlist: /)).toBeVisible();

  await button(page, 'Wishlist: 1').click();
  await button(page, `MOVE TO CART: ${SOFA}`).click();
  await expect(page.getByText('Nothing saved yet')).toBeVisible();
  await page.goto('/shop/my-cart');
  await expect(page.getByText('My Cart (1)')).toBeVisible();
  await expect(page.getByText(SOFA)).toBeVisible();

  await page.goto('/shop/search');
  await expect(button(page, 'Sofas')).toBeVisible();
});

test.describe('in Arabic', () => {
  test.use({ locale: 'ar-AE' });

  test('a product is found by its name and by its barcode', async ({ page }) => {
    await mockCameraWithBarcode(page, skuOf('sofa', 'teal'));
    await page.goto('/shop/search');
    await page.getByRole('searchbox').fill('كنبة');
    await page.getByRole('searchbox').press('Enter');
    const sofa = page.getByRole('button', { name: ARABIC_SOFA, exact: true });
    await expect(sofa).toBeVisible();
    await page.goBack();

    await button(page, 'مسح نص البحث').click();
    await button(page, 'مسح رمز منتج').click();
    await page.getByRole('dialog').getByRole('button', { name: ARABIC_SOFA, exact: true }).click();
    await expect(page).toHaveURL(/product\?productId=/);
    await expect(page.getByRole('dialog')).toBeHidden();
  });
});
