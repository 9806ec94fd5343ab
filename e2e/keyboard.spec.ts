import type { Locator, Page } from '@playwright/test';

import { skuOf } from '../backend/data/products';
import { openAsReturningCustomer } from './customer';
import { button } from './page';
import { expect, test } from './fixtures';

test('who sees nothing finds a TV unit, buys it with its assembly, and calls it off', async ({
  page,
  backend,
}) => {
  await listen(page);
  await openAsReturningCustomer(page, backend, '/');
  await press(page, button(page, 'Search'));
  await arrive(page, 'Search');
  await expect(page.getByRole('searchbox')).toBeFocused();
  await page.keyboard.type('tv unit');
  await hear(page, '1 suggestion');
  await page.keyboard.press('Enter');
  await arrive(page, 'tv unit');

  await press(page, button(page, 'Filter'));
  await press(page, page.getByRole('tab', { name: 'Colour' }));
  await press(page, page.getByRole('checkbox', { name: /^Brown/ }), { by: 'Space' });
  await hear(page, '1 item');
  await press(page, button(page, /^APPLY/));
  await press(page, button(page, 'Rowan TV Unit, Walnut'));
  await arrive(page, 'Rowan TV Unit, Walnut');

  await press(page, page.getByRole('switch', { name: 'Do you want Installation?' }), {
    by: 'Space',
  });
  await press(page, page.getByRole('radio', { name: /^Home assembly and wall fixing .*AED/ }), {
    by: 'Space',
  });
  await skip(page, 'Shift+Tab');
  await press(page, button(page, 'ADD TO CART'));
  await hear(page, 'Added to your Cart');
  await skip(page);
  await press(page, button(page, 'GO TO CART'));
  await arrive(page, /Cart/);
  await skip(page);
  await press(page, button(page, 'CHECKOUT'));
  await skip(page);
  await press(page, button(page, 'SKIP'));
  await arrive(page, 'Checkout');

  await press(page, page.getByRole('radio', { name: /^Cash on delivery .*AED 10/ }), {
    by: 'Space',
  });
  await hear(page, 'Total: AED');
  await press(page, button(page, 'PLACE ORDER'));
  await arrive(page, 'Your order has been placed');
  await skip(page);
  await press(page, button(page, 'CONTINUE SHOPPING'));
  await arrive(page, 'Velmora Home');

  // Back where the search was opened.
  await skip(page, 'Shift+Tab');
  await press(page, button(page, 'Me'));
  await arrive(page, 'My Account');
  await press(page, button(page, 'Orders'));
  await arrive(page, 'Orders');
  await press(page, button(page, /^Order Details/).first());
  await arrive(page, 'Order Details');
  await press(page, button(page, /^Need help/));
  await press(page, button(page, 'Item Cancellation'));
  await press(page, button(page, 'YES PROCEED'));
  await arrive(page, 'Cancel Items');
  await press(page, button(page, /^Reason for Cancellation/));
  await press(page, page.getByRole('radio', { name: 'No reason' }), { by: 'Space' });
  await press(page, button(page, 'CONFIRM'));
  await press(page, button(page, /^CANCEL/));
  await hear(page, 'Are you sure');
  await press(page, button(page, 'Confirm'));
  await hear(page, 'Item cancelled successfully');

  console.log(`From the search to the cancellation: ${presses} presses`);
  expect(presses).toBeLessThan(150);
});

test('the way back leads to what was opened, which keys show whole and marked, and fingers do not', async ({
  page,
}) => {
  await page.goto('/');
  const sofa = button(page, /^Marlo Corner Sofa, Olive AED/);
  const ring = page.locator('.focus-ring');
  await press(page, sofa);
  await hasFocusIn(page, 'Marlo Corner Sofa, Olive');
  await page.goBack();
  await expect(sofa).toBeFocused();
  await expect(sofa).toBeInViewport({ ratio: 1 });
  await expect(ring).toBeVisible();

  const bed = button(page, 'Beds');
  await bed.click();
  await expect(page).toHaveTitle('Beds');
  await page.goBack();
  await expect(bed).toBeFocused();
  await expect(ring).toBeHidden();
});

test('what keys reach comes out from under the bar that floats over a list, and its mark goes along', async ({
  page,
}) => {
  await page.goto('/ae/en/furniture/living-room');
  const add = button(page, /^ADD TO CART: Alba Sofa Set/);
  await add.waitFor();
  await page.keyboard.press('Tab');
  await add.focus();
  const footOf = async (part: Locator) => {
    const { y, height } = (await part.boundingBox())!;
    return Math.floor(y + height);
  };
  const bar = await button(page, /^Sort/).boundingBox();
  expect(await footOf(add)).toBeLessThanOrEqual(bar!.y);

  const before = await footOf(add);
  const below = button(page, /^ADD TO CART/).nth(2);
  await below.evaluate((element) => element.scrollIntoView({ block: 'end' }));
  expect(await footOf(add)).toBeLessThan(before);
  const ring = page.locator('.focus-ring');
  await expect.poll(async () => (await footOf(ring)) - (await footOf(add))).toBe(4);
});

test('what a press takes away or locks hands the focus on to what is beside it', async ({
  page,
  backend,
}) => {
  const [first, second] = ['Noor Accent Armchair, Mustard', 'Tarf Textured Cushion, Teal'];
  const goods = { [skuOf('armchair', 'mustard')]: 2, [skuOf('cushion', 'teal')]: 1 };
  await openAsReturningCustomer(page, backend, '/shop/my-cart', { items: goods });
  await press(page, button(page, `Decrease quantity: ${first}`));
  await expect(button(page, `Increase quantity: ${first}`)).toBeFocused();
  await press(page, button(page, `Remove: ${first}`));
  await expect(button(page, second).first()).toBeFocused();

  await page.goto(`/shop/product?productId=${skuOf('sofa', 'teal')}`);
  const add = button(page, `ADD: ${first.replace('Mustard', 'Teal')}`);
  await add.waitFor();
  await page.keyboard.press('Tab');
  await add.focus();
  await page.keyboard.press('Enter');
  await expect(button(page, /^Decrease quantity: Noor/).last()).toBeFocused();
});

test('a sheet that loads at its first use has the focus then, and gives it back', async ({
  page,
}) => {
  await page.goto('/');
  const help = button(page, 'Free design advice');
  await help.waitFor();
  await page.keyboard.press('Tab');
  await help.focus();
  await page.keyboard.press('Enter');
  await expect(page.getByRole('dialog', { name: 'Speak to us' })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(help).toBeFocused();
});

/** All but the letters that are typed. */
let presses = 0;

/** Goes on by the Tab key, or back, until something has the focus, and presses it. */
async function press(page: Page, goal: Locator, { by = 'Enter', way = 'Tab' } = {}) {
  // What came last lies on top.
  const wanted = goal.last();
  await wanted.waitFor();
  const hasFocus = () =>
    wanted.evaluateAll((found) => found.includes(document.activeElement as HTMLElement));
  // Within a group of choices, arrows lead on.
  const isBeside = () =>
    wanted.evaluate((element) => {
      const group = element.closest('[role=radiogroup], [role=tablist]');
      return !!group?.contains(document.activeElement);
    });
  const before = presses;
  for (; !(await hasFocus()); presses += 1) {
    expect(presses - before, `presses of ${way} to ${wanted.toString()}`).toBeLessThan(40);
    await page.keyboard.press((await isBeside()) ? 'ArrowDown' : way);
  }
  await page.keyboard.press(by);
  presses += 1;
  // What closes takes the keys along until it has gone.
  await page.waitForTimeout(400);
}

const skip = (page: Page, way?: string) => press(page, button(page, 'Skip to footer'), { way });

async function hasFocusIn(page: Page, name: string | RegExp) {
  const screen = page.getByRole('main', { name });
  const hasFocus = () => screen.evaluate((element) => element.contains(document.activeElement));
  await expect.poll(hasFocus).toBe(true);
}

/** A new screen has taken the focus along, and its name is told. */
async function arrive(page: Page, name: string | RegExp) {
  await expect(page).toHaveTitle(name);
  await hasFocusIn(page, name);
  await hear(page, name);
}

/** Writes down what screen readers tell of whatever takes the focus: what it is called, and stands in. */
const listen = (page: Page) =>
  page.addInitScript(() => {
    const names: string[] = [];
    Object.assign(window, { names });
    const read = (part: Element | null) => {
      if (!part) return;
      names.push(part.getAttribute('aria-label') ?? '');
      read(part.parentElement);
    };
    // They look a moment later.
    document.addEventListener('focusin', ({ target }) => setTimeout(read, 50, target));
  });

/** Something is read out without being looked for: with the focus, or as a status. */
async function hear(page: Page, text: string | RegExp) {
  const browser = await page.context().newCDPSession(page);
  const told = async () => {
    const { nodes } = await browser.send('Accessibility.getFullAXTree');
    const regions = nodes.filter(({ role }) => role?.value === 'status');
    const inside = regions.flatMap(({ childIds }) => childIds);
    const names = await page.evaluate(() => (window as unknown as { names: string[] }).names);
    return nodes
      .filter(({ nodeId }) => inside.includes(nodeId))
      .map(({ name }) => String(name?.value))
      .concat(names)
      .filter((name) => (typeof text === 'string' ? name.includes(text) : text.test(name)));
  };
  await expect.poll(told).not.toEqual([]);
}
