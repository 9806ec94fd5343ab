/*
 * Bundles the studio's page script once in memory and starts one browser. Each call to `page` then
 * opens a fresh page with the fonts and that bundle; `close` ends the browser and all its pages.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { build } from 'esbuild';

/** Without a GPU, Mesa renders three times as fast as Chromium’s own software renderer. */
const gpuArgs = ['--use-gl=angle', '--use-angle=gl-egl', '--ignore-gpu-blocklist'];

export async function openStudio() {
  const { outputFiles } = await build({
    entryPoints: [join(__dirname, '../camera/page.ts')],
    bundle: true,
    write: false,
    format: 'iife',
  });
  const browser = await chromium.launch({
    executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
    args: gpuArgs,
  });
  return {
    async page() {
      const page = await browser.newPage();
      await page.addStyleTag({ content: fontFaces.join('') });
      // Browsers load a font face only when some text uses it, and canvas drawing doesn't wait for
      // that. Loading them all before the script runs means the first drawing already has its
      // fonts.
      await page.evaluate(() => Promise.all([...document.fonts].map((face) => face.load())));
      await page.addScriptTag({ content: outputFiles[0]!.text });
      return page;
    },
    close: () => browser.close(),
  };
}

const fontFaces = (
  [
    [300, '300Light/Figtree_300Light'],
    [400, '400Regular/Figtree_400Regular'],
    [700, '700Bold/Figtree_700Bold'],
  ] as const
).map(([weight, file]) => {
  const path = join(__dirname, `../../../node_modules/@expo-google-fonts/figtree/${file}.ttf`);
  const data = readFileSync(path).toString('base64');
  return `@font-face { font-family: Figtree; font-weight: ${weight}; src: url(data:font/ttf;base64,${data}) }`;
});
