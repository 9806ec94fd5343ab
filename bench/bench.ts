import { join } from 'node:path';

import { chromium, type Page } from '@playwright/test';

import { createBackend } from '../backend/app';
import { createStaticApp, startServer } from '../backend/server';
import { getBrowserPath } from '../scripts/browser';
import { buildApp } from '../scripts/build';

/** One thing that has to be fast, beside the least that it could take. */
export interface Benchmark {
  name: string;
  /** How many times the least ours may take. */
  maxRatio: number;
  run(bench: Bench): Promise<{ measured: number; baseline: number; unit: string }>;
}

export type Bench = Awaited<ReturnType<typeof openBench>>;

interface Visit {
  path?: string;
  /** How many times slower than this machine the phone is. */
  cpuThrottlingRate?: number;
  before?: (page: Page) => Promise<unknown>;
}

/** A browser on a slow phone, and the sites that it compares. */
export async function openBench() {
  const backend = createBackend();
  const open = async (folder?: string) => {
    buildApp(folder);
    return startServer(backend, 0, createStaticApp(folder && join(folder, 'dist')));
  };
  const sites = {
    shop: await open(),
    empty: await open(join(__dirname, 'empty')),
    bare: await open(join(__dirname, 'imageList')),
  };
  const browser = await chromium.launch({ executablePath: getBrowserPath() });

  return {
    backend,

    /** Opens one of the sites as a first visitor does, and closes the page after `look`. */
    async visit<Result>(
      site: keyof typeof sites,
      look: (page: Page) => Promise<Result>,
      { path = '/', cpuThrottlingRate = 4, before }: Visit = {},
    ): Promise<Result> {
      const context = await browser.newContext({
        viewport: { width: 390, height: 844 },
        locale: 'en-AE',
        hasTouch: true,
        isMobile: true,
      });
      const page = await context.newPage();
      const protocol = await context.newCDPSession(page);
      await protocol.send('Emulation.setCPUThrottlingRate', { rate: cpuThrottlingRate });
      await before?.(page);
      await page.goto(sites[site].address + path);
      const result = await look(page);
      await context.close();
      return result;
    },

    async close() {
      await browser.close();
      for (const site of Object.values(sites)) await site.close();
    },
  };
}

export const median = (numbers: number[]) =>
  numbers.toSorted((one, other) => one - other)[Math.floor(numbers.length / 2)] ?? NaN;
