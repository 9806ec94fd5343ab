import { test as base } from '@playwright/test';

import { createBackend } from '../backend/app';
import { openSite } from '../backend/site';

export type Shop = ReturnType<typeof createBackend>;

/** Each worker keeps a shop of its own; every journey finds it as new and can reach into it. */
export const test = base.extend<
  { shop: Shop; opens: boolean },
  { open: { shop: Shop; address: string } }
>({
  open: [
    // oxlint-disable-next-line no-empty-pattern -- the test runner reads the names in it
    async ({}, provide) => {
      const shop = createBackend();
      const { address, close } = await openSite(shop);
      await provide({ shop, address });
      await close();
    },
    { scope: 'worker' },
  ],
  shop: [
    async ({ open }, provide) => {
      open.shop.reset();
      await provide(open.shop);
    },
    { auto: true },
  ],
  /** False where the shop never opens under its film. */
  opens: [true, { option: true }],
  // Nobody presses through the opening film. A press that has to try again also scrolls, and what
  // scrolls cannot be pressed.
  context: async ({ context, opens }, provide) => {
    context.on('page', (page) => {
      const film = page.locator('video[src*="splash"]');
      if (opens) void page.addLocatorHandler(film, async () => {});
    });
    await provide(context);
  },
  baseURL: async ({ open }, provide) => provide(open.address),
  // The question for a review would come in between.
  storageState: async ({ open }, provide) => {
    const localStorage = [{ name: 'DELIVERY_REVIEW', value: '{"isEnable":false,"count":0}' }];
    await provide({ cookies: [], origins: [{ origin: open.address, localStorage }] });
  },
});

export { expect } from '@playwright/test';
