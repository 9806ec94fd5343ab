/*
 * Renders each banner as an HTML page in Chromium and saves a screenshot as WebP, for each cut and
 * language. The page gets its pictures and fonts as data URLs, so it loads nothing by path or over
 * the network. One browser page serves all pictures in turn, which is why they are made one after
 * the other.
 */
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { chromium } from '@playwright/test';
import type { Page } from '@playwright/test';

import { bannerCuts, bannerPath, banners } from '../data/banners';
import type { Banner, BannerCut } from '../data/banners';

/** Puts the words on the banners, once for each language: `tsx backend/studio/banners.ts [name]`. */
async function run(only?: string) {
  const browser = await chromium.launch({
    executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
  });
  const page = await browser.newPage();
  mkdirSync(join(backend, 'media/banners'), { recursive: true });

  // The name matches in part, so one argument can select several banners. Without it, all are
  // drawn.
  for (const banner of banners.filter(({ name }) => !only || name.includes(only))) {
    for (const cut of banner.cuts) {
      for (const language of ['en', 'ar'] as const) {
        const picture = await photograph(page, banner, cut, language);
        writeFileSync(join(backend, bannerPath(banner.name, cut, language)), picture);
      }
    }
  }
  await browser.close();
}

/**
 * The parent of the studio folder. Media and font paths start here, whatever the working directory
 * is.
 */
const backend = join(__dirname, '..');

async function photograph(page: Page, banner: Banner, cut: BannerCut, language: 'en' | 'ar') {
  const [width, height] = bannerCuts[cut];
  // The screenshot covers just the viewport, so this sets the size of the picture.
  await page.setViewportSize({ width, height });
  await page.setContent(draw(banner, cut, language));
  // Setting the content waits for the images but not surely for the fonts. Without this wait, the
  // words could appear in a fallback font.
  await page.evaluate(() => document.fonts.ready);
  const shot = (await page.screenshot()).toString('base64');
  // Playwright takes screenshots as PNG, so a canvas in the browser converts them to WebP. This
  // function runs in the page and sees only its argument, not the variables around it.
  const webp = await page.evaluate(async (png) => {
    const image = new Image();
    image.src = `data:image/png;base64,${png}`;
    await image.decode();
    const canvas = document.createElement('canvas');
    canvas.width = image.width;
    canvas.height = image.height;
    canvas.getContext('2d')?.drawImage(image, 0, 0);
    return canvas.toDataURL('image/webp', 0.8);
  }, shot);
  // Only the part after the comma of a data URL is the encoded picture.
  return Buffer.from(webp.split(',')[1] ?? '', 'base64');
}

function draw(banner: Banner, cut: BannerCut, language: 'en' | 'ar'): string {
  const { rooms, piece, headline, line, code, ground, ink } = banner;
  const size = { tall: 96, wide: 76, strip: 68 }[cut];
  const photos = rooms.map((room) =>
    picture(`rooms/${room}-${cut === 'tall' ? 'square' : 'wide'}`),
  );
  // A headline such as "A | B" becomes two halves side by side. The line and the code are then
  // left out.
  const [first = '', second] = headline[language].split(' | ');
  const words = second
    ? `<div class="halves"><h1>${first}</h1><h1>${second}</h1></div>`
    : `<div class="words"><h1>${first}</h1>${line ? `<p>${line[language]}</p>` : ''}${code ? `<code>${code}</code>` : ''}</div>`;

  // The text direction moves the words and the piece to the other side in Arabic, but a gradient
  // needs its direction spelled out. F2, D9 and 00 are opacities appended to the ground colour
  // (95%, 85% and 0%), so it must have six hex digits. Letter spacing is 0 in Arabic, where it
  // would pull joined letters apart. Characters that Figtree lacks come from Almarai.
  return `<!doctype html><html lang="${language}" dir="${language === 'ar' ? 'rtl' : 'ltr'}"><style>
    ${font('Figtree', 'figtree/700Bold/Figtree_700Bold.ttf')}
    ${font('Almarai', 'almarai/800ExtraBold/Almarai_800ExtraBold.ttf')}
    * { box-sizing: border-box; margin: 0 }
    body { height: 100vh; overflow: hidden; background: ${ground}; color: ${ink};
      font-family: Figtree, Almarai; }
    .rooms { position: absolute; inset: 0; display: flex }
    .rooms img { flex: 1; min-width: 0; height: 100%; object-fit: cover }
    .shade { position: absolute; inset: 0; background: linear-gradient(
      ${cut === 'tall' ? 'to top' : language === 'ar' ? 'to left' : 'to right'},
      ${ground}F2 0%, ${ground}D9 28%, ${ground}00 ${cut === 'tall' ? 58 : 78}%) }
    .piece { position: absolute; inset-inline-end: 0; top: 0; height: 100%; mix-blend-mode: multiply }
    .words { position: absolute; inset-inline-start: 64px; max-width: ${cut === 'tall' ? 900 : 640}px;
      ${cut === 'tall' ? 'bottom: 110px' : 'top: 50%; transform: translateY(-50%)'} }
    .halves { position: absolute; inset: auto 0 110px; display: flex; text-align: center }
    .halves h1 { flex: 1 }
    h1 { font-size: ${size}px; line-height: 1.1; letter-spacing: ${language === 'ar' ? 0 : -1.5}px }
    p { font-size: ${size * 0.44}px; line-height: 1.35; margin-top: 18px }
    code { display: inline-block; direction: ltr; font: inherit; font-size: ${size * 0.44}px;
      margin-top: 22px; padding: 10px 24px; border: 3px dashed ${ink}; border-radius: 10px }
  </style>
  ${photos.length > 0 ? `<div class="rooms">${photos.map((photo) => `<img src="${photo}">`).join('')}</div><div class="shade"></div>` : ''}
  ${piece ? `<img class="piece" src="${picture(`products/${piece}-angle`)}">` : ''}
  ${words}`;
}

/**
 * A missing file gives an empty data URL, so the banner is still drawn, without that picture.
 */
function picture(name: string): string {
  const path = join(backend, `media/${name}.webp`);
  return existsSync(path)
    ? `data:image/webp;base64,${readFileSync(path).toString('base64')}`
    : 'data:,';
}

/**
 * Unlike a missing picture, a missing font file throws and ends the run.
 */
function font(family: string, file: string): string {
  const path = join(backend, `../node_modules/@expo-google-fonts/${file}`);
  const data = readFileSync(path).toString('base64');
  return `@font-face { font-family: ${family}; src: url(data:font/ttf;base64,${data}) }`;
}

void run(process.argv[2]);
