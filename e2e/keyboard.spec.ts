/*
 * Checks that the app can be used with a keyboard and screen reader: where the focus goes, what is
 * announced and what scrolls. Most steps go through press, which tabs to a control like a user
 * would and then activates it. After a navigation, expectScreen compares the title, heading, focus
 * and announcement of the new screen. Announcements come from two sources, the status regions in
 * the accessibility tree and the labels that recordFocusLabels collects in the page, so the latter
 * must be set up before the first page loads.
 */
import type { Locator, Page } from '@playwright/test';

import { skuOf } from '../backend/data/products';
import { openAsReturningCustomer } from './customer';
import { button } from './page';
import { expect, test } from './fixtures';

test('a TV unit can be found, ordered with assembly and cancelled using only a keyboard and screen reader', async ({
  page,
  backend,
}) => {
  // Init scripts only run in documents that load later, so this must precede the first navigation.
  // Otherwise, expectAnnouncement would find no recorded names.
  await recordFocusLabels(page);
  await openAsReturningCustomer(page, backend, '/');
  await press(page, button(page, 'Search'));
  await expectScreen(page, 'Search');
  await expect(page.getByRole('searchbox')).toBeFocused();
  await page.keyboard.type('tv unit');
  await expectAnnouncement(page, '1 suggestion');
  await page.keyboard.press('Enter');
  await expectScreen(page, 'tv unit');

  await press(page, button(page, 'Filter'));
  await press(page, page.getByRole('tab', { name: 'Colour' }));
  // Space is the standard key for toggling checkboxes, switches and radio buttons, while buttons
  // are activated with the default, Enter.
  await press(page, page.getByRole('checkbox', { name: /^Brown/ }), { by: 'Space' });
  await expectAnnouncement(page, '1 item');
  await press(page, button(page, /^APPLY/));
  await press(page, button(page, 'Rowan TV Unit, Walnut'));
  await expectScreen(page, 'Rowan TV Unit, Walnut');

  await press(page, page.getByRole('switch', { name: 'Do you want Installation?' }), {
    by: 'Space',
  });
  const services = page.getByRole('radiogroup', { name: 'Select Installation Options' });
  await press(page, services.getByRole('radio', { name: /^Home assembly and wall fixing .*AED/ }), {
    by: 'Space',
  });
  await skipToFooter(page, 'Shift+Tab');
  await press(page, button(page, 'ADD TO CART'));
  await expectAnnouncement(page, 'Added to your Cart');
  await skipToFooter(page);
  await press(page, button(page, 'GO TO CART'));
  await expectScreen(page, /Cart/);
  await skipToFooter(page);
  await press(page, button(page, 'CHECKOUT'));
  await skipToFooter(page);
  await press(page, button(page, 'SKIP'));
  await expectScreen(page, 'Checkout');

  await press(page, page.getByRole('radio', { name: /^Cash on delivery .*AED 10/ }), {
    by: 'Space',
  });
  await expectAnnouncement(page, 'Total: AED');
  await press(page, button(page, 'PLACE ORDER'));
  await expectScreen(page, 'Your order has been placed');
  await skipToFooter(page);
  await press(page, button(page, 'CONTINUE SHOPPING'));
  await expectScreen(page, 'Velmora Home');

  // The focus returns to the search button, after the tab bar.
  await skipToFooter(page, 'Shift+Tab');
  await press(page, button(page, 'Me'));
  await expectScreen(page, 'My Account');
  await press(page, button(page, 'Orders'));
  await expectScreen(page, 'Orders');
  await press(page, button(page, /^Order Details/).first());
  await expectScreen(page, 'Order Details');
  await press(page, button(page, /^Need help/));
  await press(page, button(page, 'Item Cancellation'));
  await press(page, button(page, 'YES PROCEED'));
  await expectScreen(page, 'Cancel Items');
  await press(page, button(page, /^Reason for Cancellation/));
  await press(page, page.getByRole('radio', { name: 'No reason' }), { by: 'Space' });
  await press(page, button(page, 'CONFIRM'));
  await press(page, button(page, /^CANCEL/));
  await expectAnnouncement(page, 'Are you sure');
  await press(page, button(page, 'Confirm'));
  await expectAnnouncement(page, 'Item cancelled successfully');

  // Limits the effort of the whole journey, counting both the keys that move the focus and those
  // that activate a control. Nothing resets the counter, so presses of tests that ran earlier in
  // the same worker would count as well. Keep this test first in the file.
  expect(presses).toBeLessThan(150);
});

test('going back restores the focus, with a visible focus ring only for keyboard users', async ({
  page,
}) => {
  await page.goto('/');
  const sofa = button(page, /^Marlo Corner Sofa, Olive AED/);
  const ring = page.locator('.focus-ring');
  await press(page, sofa);
  await expectFocusIn(page, 'Marlo Corner Sofa, Olive');
  await page.goBack();
  await expect(sofa).toBeFocused();
  // A ratio of 1 requires the whole button to be visible, not just an edge of it.
  await expect(sofa).toBeInViewport({ ratio: 1 });
  await expect(ring).toBeVisible();

  const bed = button(page, 'Beds');
  // The same round trip with the mouse: the focus must return as well, but without a ring.
  await bed.click();
  await expect(page).toHaveTitle('Beds');
  await page.goBack();
  await expect(bed).toBeFocused();
  await expect(ring).toBeHidden();
});

test('a focused button scrolls clear of the floating bar, and the focus ring follows it', async ({
  page,
}) => {
  await page.goto('/ae/en/furniture/living-room');
  const add = button(page, /^ADD TO CART: Alba Sofa Set/);
  await add.waitFor();
  // Pressing a key first makes this count as keyboard use. Then focus() jumps directly to the
  // button, without tabbing through everything before it.
  await page.keyboard.press('Tab');
  await add.focus();
  const getBottom = async (locator: Locator) => {
    const { y, height } = (await locator.boundingBox())!;
    // Rounding down hides fractions of a pixel: a button with y = 600.4 and a height of 40 ends at
    // 640.
    return Math.floor(y + height);
  };
  const bar = await button(page, /^Sort/).boundingBox();
  // The lower edge of the button may touch the upper edge of the bar, but must not be below it.
  expect(await getBottom(add)).toBeLessThanOrEqual(bar!.y);

  const before = await getBottom(add);
  const below = button(page, /^ADD TO CART/).nth(2);
  // Scrolls the list without moving the focus, so the focused button moves up and the ring has to
  // follow.
  await below.evaluate((element) => element.scrollIntoView({ block: 'end' }));
  expect(await getBottom(add)).toBeLessThan(before);
  const ring = page.locator('.focus-ring');
  // The ring extends 4 pixels below the button, for example to 644 if the button ends at 640.
  // Polling gives it time to catch up.
  await expect.poll(async () => (await getBottom(ring)) - (await getBottom(add))).toBe(4);
});

test('if the pressed button disappears or is disabled, the focus moves to the next control', async ({
  page,
  backend,
}) => {
  const [first, second] = ['Noor Accent Armchair, Mustard', 'Tarf Textured Cushion, Teal'];
  // With two armchairs, a single press reduces the quantity to 1. There, “Decrease quantity” can't
  // keep the focus, and the item can be removed with the next press.
  const items = { [skuOf('armchair', 'mustard')]: 2, [skuOf('cushion', 'teal')]: 1 };
  await openAsReturningCustomer(page, backend, '/shop/my-cart', { items });
  await press(page, button(page, `Decrease quantity: ${first}`));
  await expect(button(page, `Increase quantity: ${first}`)).toBeFocused();
  await press(page, button(page, `Remove: ${first}`));
  await expect(button(page, second).first()).toBeFocused();

  await page.goto(`/shop/product?productId=${skuOf('sofa', 'teal')}`);
  // Looks for “Noor Accent Armchair, Teal”, which is offered on the page of the teal sofa. Once
  // added, its button gives way to quantity controls, one of which must get the focus.
  const add = button(page, `ADD: ${first.replace('Mustard', 'Teal')}`);
  await add.waitFor();
  await page.keyboard.press('Tab');
  await add.focus();
  await page.keyboard.press('Enter');
  await expect(button(page, /^Decrease quantity: Noor/).last()).toBeFocused();
});

test('keys scroll the screen even if nothing in its scroll view has the focus', async ({
  page,
}) => {
  await page.goto('/ae/en/furniture/living-room');
  const first = button(page, /^ADD TO CART: Alba Sofa Set/);
  const sort = button(page, /^Sort/);
  // Rows far outside of the viewport aren’t rendered.
  const getTop = async () => ((await first.count()) ? (await first.boundingBox())!.y : -Infinity);
  // The key must move the list by more than 300 pixels, and the opposite key must restore the
  // exact position. If the row is no longer rendered, its top is -Infinity, which also counts as
  // scrolled far enough.
  const expectScrolling = async (key: string, back: string) => {
    const top = await getTop();
    await page.keyboard.press(key);
    await expect.poll(getTop).toBeLessThan(top - 300);
    await page.keyboard.press(back);
    await expect.poll(getTop).toBe(top);
  };
  await expect(first).toBeInViewport();
  await expectScrolling('Space', 'Shift+Space');
  await expectScrolling('End', 'Home');

  // The focus returns to the button, which is outside the list.
  await sort.click();
  await page.getByRole('dialog', { name: 'Sort' }).waitFor();
  // Pressed while the sheet is open, so it must not scroll the list below. The row has to be in
  // the viewport after closing.
  await page.keyboard.press('PageDown');
  await page.keyboard.press('Escape');
  await expect(sort).toBeFocused();
  await expect(first).toBeInViewport();
  await expectScrolling('PageDown', 'PageUp');

  await page.goto('/shop/account');
  const contact = button(page, 'Contact us');
  // Unlike the rows of the list above, this button is expected to stay rendered while scrolling,
  // so a missing box is an error.
  const getContactTop = async () => (await contact.boundingBox())!.y;
  const contactTop = await getContactTop();
  await page.keyboard.press('PageDown');
  await expect.poll(getContactTop).toBeLessThan(contactTop - 40);
  await page.keyboard.press('PageUp');
  await expect.poll(getContactTop).toBe(contactTop);
});

test('in a wide window, the mouse wheel also scrolls the page from next to the app, but not below a sheet', async ({
  page,
}) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await page.goto('/ae/en/furniture/living-room');
  const first = button(page, /^ADD TO CART: Alba Sofa Set/);
  await expect(first).toBeInViewport();
  // This point is next to the app, which doesn't fill a window of 1280 pixels.
  await page.mouse.move(100, 400);
  await page.mouse.wheel(0, 900);
  await expect(first).not.toBeInViewport();
  await page.mouse.wheel(0, -900);
  await expect(first).toBeInViewport();

  await button(page, /^Filter/).click();
  const sheet = page.getByRole('dialog', { name: 'Filter' });
  await sheet.waitFor();
  // Repeats the movement from above at the same point, so the open sheet is the only difference.
  await page.mouse.move(100, 400);
  await page.mouse.wheel(0, 900);
  await expect(first).toBeInViewport();
});

test('a lazy-loaded sheet keeps the focus without scrolling the page below, and returns it when closed', async ({
  page,
}) => {
  await page.goto('/');
  const help = button(page, 'Free design advice');
  await help.waitFor();
  await page.keyboard.press('Tab');
  await help.focus();
  await page.keyboard.press('Enter');
  await expect(page.getByRole('dialog', { name: 'Speak to us' })).toBeFocused();
  // Measured only once the sheet has the focus, so that scrolling caused by focusing the button
  // itself doesn't matter. Tabbing within the sheet must not change it.
  const position = await help.boundingBox();
  for (let count = 0; count < 5; count += 1) await page.keyboard.press('Tab');
  expect(await help.boundingBox()).toEqual(position);
  await page.keyboard.press('Escape');
  await expect(help).toBeFocused();
});

/** Excludes typed text. */
let presses = 0;

/** Moves the focus to the target with the keyboard, and activates it. */
async function press(page: Page, locator: Locator, { by = 'Enter', tab = 'Tab' } = {}) {
  // The last match is on top of the stack.
  const target = locator.last();
  // The target may belong to a screen that is still loading. The focus check below doesn't wait
  // for elements, so keys would be pressed too early.
  await target.waitFor();
  const hasFocus = () =>
    target.evaluateAll((elements) => elements.includes(document.activeElement as HTMLElement));
  // Arrow keys move the focus within radio groups and tab lists.
  const isInSameGroup = () =>
    target.evaluate((element) => {
      // The closest group can be the element itself. Without a group the result is false, and the
      // loop continues with Tab.
      const group = element.closest('[role=radiogroup], [role=tablist]');
      return !!group?.contains(document.activeElement);
    });
  const before = presses;
  // The focus is checked before each key, so a target that already has it needs no extra press.
  // Tab is used until the focus enters the group of the target, then the arrow key. Three tabs,
  // two arrow keys and the final activation add 6 to the counter.
  for (; !(await hasFocus()); presses += 1) {
    // Turns an unreachable control into a failure that names it, instead of an endless loop: after
    // 40 presses without success, the check fails.
    expect(presses - before, `presses of ${tab} to ${target.toString()}`).toBeLessThan(40);
    await page.keyboard.press((await isInSameGroup()) ? 'ArrowDown' : tab);
  }
  // Nothing covers it.
  await target.click({ trial: true });
  await page.keyboard.press(by);
  presses += 1;
  // Closing overlays keep the focus until their animation ends.
  await page.waitForTimeout(400);
}

/**
 * If tab is omitted, undefined is passed on, and the default in press applies.
 */
const skipToFooter = (page: Page, tab?: string) =>
  press(page, button(page, 'Skip to footer'), { tab });

async function expectFocusIn(page: Page, name: string | RegExp) {
  const screen = page.getByRole('main', { name });
  // An element also contains itself, so this is true if the screen as a whole has the focus.
  const hasFocus = () => screen.evaluate((element) => element.contains(document.activeElement));
  await expect.poll(hasFocus).toBe(true);
}

/** The new screen has the focus and a main heading, and its title is announced. */
async function expectScreen(page: Page, name: string | RegExp) {
  // A string must equal the whole title, but only needs to be part of the heading and the
  // announcement. A pattern such as /Cart/ may match a part everywhere.
  await expect(page).toHaveTitle(name);
  await expect(page.getByRole('heading', { level: 1, name })).toHaveCount(1);
  await expectFocusIn(page, name);
  await expectAnnouncement(page, name);
}

/** Records what screen readers announce on focus: the labels of the element and its ancestors. */
const recordFocusLabels = (page: Page) =>
  page.addInitScript(() => {
    const names: string[] = [];
    // Makes the list available to expectAnnouncement, which reads it from outside the page.
    // Loading another document starts a new list, while navigation within the app keeps it.
    Object.assign(window, { names });
    const recordLabels = (element: Element | null) => {
      if (!element) return;
      // Elements without a label add an empty string, so the list contains only strings and can be
      // searched without further checks.
      names.push(element.getAttribute('aria-label') ?? '');
      recordLabels(element.parentElement);
    };
    // Screen readers read the label with a slight delay.
    document.addEventListener('focusin', ({ target }) => setTimeout(recordLabels, 50, target));
  });

/** The text was announced, either on focus or as a status message. */
async function expectAnnouncement(page: Page, text: string | RegExp) {
  // Playwright's locators don't expose the full accessibility tree, so it is read through the
  // DevTools protocol, which requires Chromium.
  const protocol = await page.context().newCDPSession(page);
  const getAnnouncements = async () => {
    const { nodes } = await protocol.send('Accessibility.getFullAXTree');
    const regions = nodes.filter(({ role }) => role?.value === 'status');
    // The text of a message is in the children of its region. A region with the child “7” selects
    // the node with this ID, whose name is then compared.
    const messageIds = regions.flatMap(({ childIds }) => childIds);
    const names = await page.evaluate(() => (window as unknown as { names: string[] }).names);
    return nodes
      .filter(({ nodeId }) => messageIds.includes(nodeId))
      .map(({ name }) => String(name?.value))
      .concat(names)
      .filter((name) => (typeof text === 'string' ? name.includes(text) : text.test(name)));
  };
  await expect.poll(getAnnouncements).not.toEqual([]);
}
