/*
 * Pays for the same cart by card, with instalment providers and with OmanNet, and interrupts the
 * payment by declining, going back, reloading, closing the tab or using a second one. The tests
 * drive the page and, where the screen isn't enough, read the orders' states from the backend.
 * What they protect is that items return to the cart only if their order isn't paid, and that a
 * paid order is confirmed. Most tests begin with `startCheckout`, which leaves the page ready to
 * place the order.
 */
import type { Page } from '@playwright/test';

import { skuOf } from '../backend/data/products';
import { orders as getOrders } from '../backend/shop/orders';
import { guestAddress } from '../backend/testing';
import { openAsReturningCustomer, signIn } from './customer';
import { button, type } from './page';
import { expect, type Backend, test } from './fixtures';

/**
 * Stored as JSON in the browser for the guest checkout, which is opened without filling in an
 * address form.
 */
const shippingAddress = {
  ...guestAddress,
  address2: 'Dubai Marina',
  latitude: 25.08,
  longitude: 55.14,
  countryCode: 'AE',
  mapData: 'Dubai Marina',
  plusCode: '3492+XX',
  flatNo: '12',
  addressType: 'home',
};
/**
 * The count of 8 reappears in the check for "My Cart (8)" once the items are returned.
 */
const items = { [skuOf('cushion', 'teal')]: 8 };

test('a second card is accepted with 3-D Secure after a declined one, and card numbers reach only the provider', async ({
  page,
  backend,
}) => {
  // Collects the path of each request that contains a card number, in its address or its body.
  const recipients: string[] = [];
  page.on('request', (request) => {
    // Decoding the address lets the pattern also match a number whose separators are
    // percent-encoded.
    const text = decodeURIComponent(request.url()) + (request.postData() ?? '');
    // Both cards used below start with 4111 1111 11, so one pattern finds either of them, with or
    // without a separator between the groups.
    if (/4111.?1111.?11/.test(text)) recipients.push(new URL(request.url()).pathname);
  });
  await startCheckout(page, backend, 'Credit or debit card');
  await button(page, '+ Add New Card').click();
  await page.getByPlaceholder('Card number').fill('4111111111150002');
  await page.getByPlaceholder('MM/YY').fill('0130');
  // One digit short, so that the form rejects it before the payment is tried.
  await page.getByPlaceholder('CVV').fill('12');
  await button(page, 'PLACE ORDER').click();
  await expect(page.getByText('Please check the CVV')).toBeVisible();
  await type(page.getByPlaceholder('CVV'), '123');
  await button(page, 'PLACE ORDER').click();
  await expect(page.getByText('Payment not completed')).toBeVisible();

  // Only the number is typed again; the test relies on the form keeping the expiry date and CVV
  // after the declined payment.
  await type(page.getByPlaceholder('Card number'), '4111111111140003');
  await button(page, 'PLACE ORDER').click();
  await button(page, 'Approve').click();
  await expect(page.getByText('Your order has been placed')).toBeVisible();

  // The set removes repeats, since two cards are submitted to the same path.
  expect([...new Set(recipients)]).toEqual(['/payments/tokenization']);
  // The check runs after the order, so it covers whatever both attempts left in the browser's
  // storage.
  const stored = await page.evaluate(() => JSON.stringify([localStorage, sessionStorage]));
  expect(stored).not.toMatch(/4111.?1111.?11/);
});

test('a declined payment restores the cart, and going back lets the customer decide', async ({
  page,
  backend,
}) => {
  // Ends on the payment page, with the decision still open. Waiting for the enabled button also
  // shows that the cart has been restored after the previous attempt.
  const pay = async (method: string) => {
    await page.getByRole('radio', { name: method }).click();
    await expect(button(page, 'PLACE ORDER')).toBeEnabled();
    await button(page, 'PLACE ORDER').click();
    await expect(button(page, 'Approve')).toBeVisible();
  };
  // The backend may already have orders, so the count marks where this test's own ones begin.
  const ordersBefore = getOrders(backend.shop).size;
  await startCheckout(page, backend, 'Tabby: 4 payments');
  await pay('Tabby: 4 payments');
  await button(page, 'Decline').click();
  await pay('Tamara: 3 payments');
  await page.goBack();
  await button(page, 'GET MY ITEMS BACK').click();
  await pay('Cashew: 6 payments');
  // Reloading the payment page must leave it usable, so that the payment can still be cancelled.
  await page.reload();
  await button(page, 'Cancel').click();

  await pay('Tabby: 4 payments');
  await page.goBack();
  await expect(page.getByText('Your last payment hasn’t been confirmed')).toBeVisible();
  await button(page, 'START SHOPPING').click();
  await expect(page).toHaveURL('/');
  const orders = [...getOrders(backend.shop).values()].slice(ordersBefore);
  // The four payments in order: Tabby declined, Tamara returned with the button, Cashew cancelled,
  // and the last Tabby one left undecided. Only that one stays unpaid, because the customer chose
  // to go on shopping instead of taking the items back.
  expect(orders.map(({ state }) => state)).toEqual(['released', 'released', 'released', 'unpaid']);
});

test('a paid order is confirmed after going back to its payment page and reloading it', async ({
  page,
  backend,
}) => {
  await startCheckout(page, backend, 'Tabby: 4 payments');
  await button(page, 'PLACE ORDER').click();
  await expect(button(page, 'Approve')).toBeVisible();
  // Set only when the payment page is open, so that the single fault hits the approval and not an
  // earlier request.
  backend.faults.set({ service: 'payments', kind: 'lost', times: 1 });
  await button(page, 'Approve').click();
  await expect(page.getByText('Gateway timeout')).toBeVisible();
  await page.goBack();
  // The customer saw an error although the payment counted. Opening the payment page again has to
  // lead to the confirmation.
  await page.reload();
  await expect(page.getByText('Your order has been placed')).toBeVisible();
});

test('an order paid with OmanNet is confirmed', async ({ page, backend }) => {
  // Init scripts run before the page's own, so the country is already stored when the app first
  // reads it. This has to come before the first navigation.
  await page.addInitScript(() => localStorage.setItem('countryCode', 'om'));
  const yousef = { customer: 'yousef@example.com', items };
  await openAsReturningCustomer(page, backend, '/shop/checkout', yousef);
  await page.getByRole('radio', { name: 'OmanNet' }).click();
  await button(page, 'PLACE ORDER').click();
  await button(page, 'Approve').click();
  await expect(page.getByText('Your order has been placed')).toBeVisible();
});

// Chromium keeps at most 50 history entries. Once the history is full, its length no longer grows
// with new pages, so code that relies on the length would behave differently in the second case.
for (const { history, length } of [
  { history: 'a short history', length: 0 },
  { history: 'a full history', length: 50 },
]) {
  test(`the back button skips a declined payment with ${history}`, async ({ page, backend }) => {
    await page.goto('/outbox');
    // The callback runs in the browser and can't see the test's variables, so the length is passed
    // as an argument.
    await page.evaluate((count) => {
      for (let index = 0; index < count; index += 1) window.history.pushState(null, '');
    }, length);
    await openAsReturningCustomer(page, backend, '/', { items });
    await button(page, /^Cart/).click();
    await button(page, 'CHECKOUT').click();
    await page.getByRole('radio', { name: 'Tabby: 4 payments' }).click();
    await button(page, 'PLACE ORDER').click();
    await button(page, 'Decline').click();
    await expect(page.getByText('Payment not completed')).toBeVisible();
    // The first tap after the payment page has to be intercepted, too.
    await page.getByRole('radio', { name: 'Tabby: 4 payments' }).click();
    await expect(button(page, 'PLACE ORDER')).toBeEnabled();

    await page.goBack();
    // One step back from the checkout has to reach the cart, not the payment page that was left by
    // declining.
    await expect(page).toHaveURL('/shop/cart');
    await expect(button(page, 'CHECKOUT')).toBeVisible();
  });
}

test('a payment in another tab can be completed, or its items can be returned after signing in', async ({
  page,
  backend,
  context,
}) => {
  const openPaymentPage = async () => {
    await page.getByRole('radio', { name: 'Tabby: 4 payments' }).click();
    await expect(button(page, 'PLACE ORDER')).toBeEnabled();
    await button(page, 'PLACE ORDER').click();
    await expect(button(page, 'Approve')).toBeVisible();
  };
  const guest = { customer: null, items };
  await openAsReturningCustomer(page, backend, '/shop/my-cart', guest);
  // Storage belongs to the site, so the shop has to be open before the guest's details can be
  // written. The checkout is opened afterwards, to start with them in place.
  await page.evaluate((values) => Object.assign(localStorage, values), {
    VL_ONLINE_GUEST_EMAIL_V2: 'huda@example.com',
    GUEST_USER_SHIPPING_ADDRESS: JSON.stringify(shippingAddress),
  });
  await page.goto('/shop/checkout');
  await openPaymentPage();
  const otherTab = await context.newPage();
  await otherTab.goto('/shop/my-cart');
  await expect(otherTab.getByText('Your last payment hasn’t been confirmed')).toBeVisible();
  await button(page, 'Approve').click();
  await expect(page.getByText('Your order has been placed')).toBeVisible();
  // The other tab still shows the question from before the approval. Its button must not return
  // items that are paid for by now, so the cart stays empty and the order stays placed.
  await button(otherTab, 'GET MY ITEMS BACK').click();
  await expect(otherTab.getByText('Your cart is empty')).toBeVisible();
  expect([...getOrders(backend.shop).values()].at(-1)?.state).toBe('placed');

  await otherTab.close();
  // A second order by the guest, whose payment page is closed undecided. Signing in afterwards
  // must not lose the claim to its 8 items.
  await openAsReturningCustomer(page, backend, '/shop/checkout', guest);
  await openPaymentPage();
  await page.close();
  const newTab = await context.newPage();
  await signIn(newTab);
  await newTab.goto('/shop/my-cart');
  await button(newTab, 'GET MY ITEMS BACK').click();
  await expect(newTab.getByText('My Cart (8)')).toBeVisible();
});

test('an order that’s being placed in one tab doesn’t return its items to the cart in another', async ({
  page,
  backend,
  context,
}) => {
  await startCheckout(page, backend, 'Tabby: 4 payments');
  const ordersBefore = getOrders(backend.shop).size;
  // Replaced on the next line, as a promise runs its executor immediately. The empty function
  // gives the variable a value and a type until then.
  let sendResponse = () => {};
  const isCartOpen = new Promise<void>((resolve) => (sendResponse = resolve));
  // Holds back only the answer to placing the order. `route.fetch` has already passed the request
  // to the backend, so the order exists while the first tab is still waiting.
  await page.route('**/cart/graphql', async (route) => {
    if (!route.request().postData()?.includes('PLACE_ORDER')) return route.fallback();
    const response = await route.fetch();
    await isCartOpen;
    return route.fulfill({ response });
  });
  await button(page, 'PLACE ORDER').click();
  // Makes sure that the order exists before the other tab opens, since that is the state under
  // test.
  await expect.poll(() => getOrders(backend.shop).size).toBe(ordersBefore + 1);

  const otherTab = await context.newPage();
  await otherTab.goto('/shop/my-cart');
  // There's nothing to wait for if all goes well, so a fixed time gives the other tab the chance
  // to return the items wrongly.
  await otherTab.waitForTimeout(3000);
  sendResponse();
  await button(page, 'Approve').click();
  await expect(page.getByText('Your order has been placed')).toBeVisible();
  await otherTab.reload();
  await expect(otherTab.getByText('Your cart is empty')).toBeVisible();
});

/**
 * Returns only when the order can be placed, so that callers can click the button or add routes
 * and faults first.
 */
async function startCheckout(page: Page, backend: Backend, method: string) {
  await openAsReturningCustomer(page, backend, '/shop/checkout', { items });
  await page.getByRole('radio', { name: method }).click();
  await expect(button(page, 'PLACE ORDER')).toBeEnabled();
}
