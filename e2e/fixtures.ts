import { expect, test as base } from '@playwright/test';

import { createBackend } from '../backend/app';
import { startServer } from '../backend/server';
import { translatePage } from './translation';

export type Backend = ReturnType<typeof createBackend>;

/** Every worker has its own backend, which is reset before each test. */
export const test = base.extend<
  { backend: Backend; isTranslated: boolean },
  { open: { backend: Backend; address: string } }
>({
  open: [
    // oxlint-disable-next-line no-empty-pattern -- Playwright requires a pattern here
    async ({}, provide) => {
      const backend = createBackend();
      const { address, close } = await startServer(backend);
      await provide({ backend, address });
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
  /** True if the browser translates the app. */
  isTranslated: [false, { option: true }],
  // Actions wait until the splash video has ended. Otherwise, retried clicks would scroll the page.
  context: async ({ context, isTranslated }, provide) => {
    await context.addInitScript(removeNewApis);
    if (isTranslated) await context.addInitScript(translatePage);
    context.on('page', (page) => {
      const splashVideo = page.locator('video[src*="splash"]');
      void page.addLocatorHandler(splashVideo, async () => {});
    });
    // The app hides some of these errors, for example if a barcode isn’t detected.
    const errors: string[] = [];
    context.on('console', (message) => {
      if (/Content Security Policy|CORS policy|Outdated text/.test(message.text()))
        errors.push(message.text());
    });
    await provide(context);
    expect(errors).toEqual([]);
  },
  baseURL: async ({ open }, provide) => provide(open.address),
  // Disables the delivery review prompt, which would interrupt the tests.
  storageState: async ({ open }, provide) => {
    const localStorage = [{ name: 'DELIVERY_REVIEW', value: '{"isEnable":false,"count":0}' }];
    await provide({ cookies: [], origins: [{ origin: open.address, localStorage }] });
  },
});

/** The oldest supported browsers lack these. */
function removeNewApis() {
  const newApis: [owner: object, names: string[]][] = [
    [window, ['navigation', 'requestIdleCallback', 'scheduler']],
    [URL, ['canParse', 'parse']],
    [Promise, ['withResolvers', 'try']],
    [Object, ['groupBy']],
    [Array.prototype, ['toSorted', 'toReversed', 'toSpliced', 'with']],
    [Set.prototype, ['union', 'intersection', 'difference']],
    [Navigator.prototype, ['deviceMemory']],
  ];
  for (const [owner, names] of newApis)
    for (const name of names) Reflect.deleteProperty(owner, name);
}

export { expect } from '@playwright/test';
