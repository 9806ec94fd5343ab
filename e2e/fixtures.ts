import { test as base } from '@playwright/test';

import { createBackend } from '../backend/app';
import { startServer } from '../backend/server';

export type Backend = ReturnType<typeof createBackend>;

/** Each worker keeps a shop of its own; every journey finds it as new and can reach into it. */
export const test = base.extend<
  { backend: Backend; hasSplashVideo: boolean },
  { open: { backend: Backend; address: string } }
>({
  open: [
    // oxlint-disable-next-line no-empty-pattern -- the test runner reads the names in it
    async ({}, provide) => {
      const shop = createBackend();
      const { address, close } = await startServer(shop);
      await provide({ backend: shop, address });
      await close();
    },
    { scope: 'worker' },
  ],
  backend: [
    async ({ open }, provide) => {
      open.backend.reset();
      await provide(open.backend);
    },
    { auto: true },
  ],
  /** False where the shop never opens under its film. */
  hasSplashVideo: [true, { option: true }],
  // Nobody presses through the opening film. A press that has to try again also scrolls, and what
  // scrolls cannot be pressed.
  context: async ({ context, hasSplashVideo }, provide) => {
    context.on('page', (page) => {
      const film = page.locator('video[src*="splash"]');
      if (hasSplashVideo) void page.addLocatorHandler(film, async () => {});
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
