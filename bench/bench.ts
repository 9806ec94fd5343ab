import { join } from 'node:path';

import { chromium, type Page } from '@playwright/test';

import { createBackend } from '../backend/app';
import { createStaticApp, startServer } from '../backend/server';
import { getBrowserPath } from '../scripts/browser';
import { buildApp } from '../scripts/build';

/** Compares the app with the fastest possible baseline on the same machine. */
export interface Benchmark {
  name: string;
  /** Highest accepted ratio of `app` to `baseline`. */
  maxRatio: number;
  unit: string;
  run(bench: Bench): Promise<Pair[]>;
}

export type Bench = Awaited<ReturnType<typeof openBench>>;

interface VisitOptions {
  path?: string;
  /** Slowdown compared with this machine. */
  cpuThrottlingRate?: number;
  before?: (page: Page) => Promise<unknown>;
}

/** Builds and serves the app and the baseline apps, and starts a browser for them. */
export async function openBench() {
  const backend = createBackend();
  const startSite = async (folder?: string) => {
    buildApp(folder);
    return startServer(backend, 0, createStaticApp(folder && join(folder, 'dist')));
  };
  const sites = {
    app: await startSite(),
    empty: await startSite(join(__dirname, 'empty')),
    imageList: await startSite(join(__dirname, 'imageList')),
  };
  const browser = await chromium.launch({ executablePath: getBrowserPath() });

  return {
    backend,

    /** Opens a site with an empty cache on an emulated phone, and runs `measure` on the page. */
    async visit<Result>(
      site: keyof typeof sites,
      measure: (page: Page) => Promise<Result>,
      { path = '/', cpuThrottlingRate = 4, before }: VisitOptions = {},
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
      const result = await measure(page);
      await context.close();
      return result;
    },

    async close() {
      await browser.close();
      for (const site of Object.values(sites)) await site.close();
    },
  };
}

/** The app and its baseline, measured right after each other, so that other load affects both. */
export interface Pair {
  app: number;
  baseline: number;
}

export async function measurePairs(count: number, measure: () => Promise<Pair>): Promise<Pair[]> {
  const pairs: Pair[] = [];
  while (pairs.length < count) pairs.push(await measure());
  return pairs;
}

export const median = (numbers: number[]) =>
  numbers.toSorted((a, b) => a - b)[Math.floor(numbers.length / 2)] ?? NaN;
