import { signIn } from './customer';
import { expect, test } from './shop';

test('a guest finds the place on the map, tells who lives there and gets to checkout', async ({
  page,
}) => {
  await page.goto('/ae/en/furniture/living-room');
  await page.getByRole('button', { name: 'ADD TO CART: Noor Accent Armchair, Mustard' }).click();
  await page.getByRole('button', { name: 'GO TO CART' }).click();
  await page.getByRole('button', { name: 'CHECKOUT' }).click();
  await page.getByRole('button', { name: 'CHECKOUT AS A GUEST' }).click();
  await page.getByPlaceholder('Email', { exact: true }).fill('guest@example.com');
  await page.getByRole('button', { name: 'CONTINUE', exact: true }).last().click();

  await expect(page.getByRole('region', { name: 'Map' })).toBeVisible();
  await page.getByPlaceholder('Search').fill('marina');
  await page.getByRole('button', { name: 'Dubai Marina - Dubai' }).click();
  await page.getByRole('button', { name: 'CONFIRM LOCATION' }).click();
  await page.getByRole('button', { name: 'SAVE ADDRESS' }).click();
  await expect(page.getByText('Please enter your first name')).toBeVisible();

  await page.getByPlaceholder('First name').fill('Sara');
  await page.getByPlaceholder('Last name').fill('Haddad');
  await page.getByPlaceholder('Mobile number').fill('+971 050 123 4567');
  await page.getByPlaceholder('Apartment').fill('Flat 12');
  await page.getByRole('button', { name: 'SAVE ADDRESS' }).click();
  await expect(page.getByText('Ship To')).toBeVisible();
  await expect(page.getByText(/^Flat 12, Dubai Marina/)).toBeVisible();
});

test('nothing is delivered abroad; another saved address becomes the default', async ({
  page,
  context,
}) => {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: 24.69, longitude: 46.685 });
  await signIn(page);
  await page.goto('/shop/addresses');
  await page.getByRole('button', { name: 'Add a new address' }).click();
  await page.getByRole('button', { name: 'Locate me' }).click();
  await expect(page.getByText(/Riyadh/).last()).toBeVisible();
  await page.getByRole('button', { name: 'CONFIRM LOCATION' }).click();
  await expect(page.getByText('This location is outside of our service area')).toBeVisible();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await page.getByRole('button', { name: 'Back' }).last().click();

  const work = page.getByRole('radio', { name: /Business Bay/ });
  await work.click();
  await page.getByRole('button', { name: 'CONFIRM', exact: true }).click();
  await expect(work).toBeHidden();
  await page.goto('/shop/addresses');
  await expect(page.getByRole('radio').first()).toHaveAccessibleName(/Business Bay/);
});
