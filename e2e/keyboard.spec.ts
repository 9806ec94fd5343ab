import type { Locator, Page } from '@playwright/test';

import { comeBack } from './customer';
import { button } from './page';
import { expect, test } from './shop';

test('who sees nothing buys a TV unit with its assembly, pays in cash, and calls it off', async ({
  page,
  shop,
}) => {
  await comeBack(page, shop, '/');
  await press(page, button(page, /^Rowan TV Unit, Walnut .*AED 720/));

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
  await skip(page);
  await press(page, button(page, 'CHECKOUT'));
  await skip(page);
  await press(page, button(page, 'SKIP'));

  await press(page, page.getByRole('radio', { name: /^Cash on delivery .*AED 10/ }), {
    by: 'Space',
  });
  await hear(page, 'Total: AED');
  await press(page, button(page, 'PLACE ORDER'));
  await hear(page, 'Your order is placed');
  await skip(page);
  await press(page, button(page, 'CONTINUE SHOPPING'));

  await skip(page);
  await press(page, button(page, 'Me'));
  await press(page, button(page, 'Orders'));
  await press(page, button(page, /^Order Details/).first());
  await press(page, button(page, 'Need help?'));
  await press(page, button(page, 'Item Cancellation'));
  await press(page, button(page, 'YES PROCEED'));
  await press(page, button(page, /^Reason for Cancellation/));
  await press(page, page.getByRole('radio', { name: 'No reason' }), { by: 'Space' });
  await press(page, button(page, 'CONFIRM'));
  await press(page, button(page, 'CANCEL'));
  await hear(page, 'Are you sure');
  await press(page, button(page, 'Confirm'));
  await hear(page, 'Item cancelled successfully');
  expect(steps).toBeLessThan(100);
});

let steps = 0;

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
      const group = element.closest('[role=radiogroup]');
      return !!group?.contains(document.activeElement);
    });
  for (let presses = 0; !(await hasFocus()); presses += 1) {
    expect(presses, `presses of ${way} to ${wanted.toString()}`).toBeLessThan(40);
    await page.keyboard.press((await isBeside()) ? 'ArrowDown' : way);
    steps += 1;
  }
  await page.keyboard.press(by);
  // What closes takes the keys along until it has gone.
  await page.waitForTimeout(400);
}

const skip = (page: Page, way?: string) => press(page, button(page, 'Jump to the end'), { way });

/** Something is read out without being looked for: the browser tells it to screen readers as a status. */
async function hear(page: Page, text: string) {
  const browser = await page.context().newCDPSession(page);
  const told = async () => {
    const { nodes } = await browser.send('Accessibility.getFullAXTree');
    const regions = nodes.filter(({ role }) => role?.value === 'status');
    const inside = regions.flatMap(({ childIds }) => childIds);
    return nodes.filter(({ nodeId }) => inside.includes(nodeId)).map(({ name }) => name?.value);
  };
  await expect.poll(told).toContainEqual(expect.stringContaining(text));
}
