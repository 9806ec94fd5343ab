/*
 * Lays out each banner as an HTML page and photographs it in the browser. `toHtml` builds a
 * document with its fonts and pictures embedded, `screenshotToWebp` renders and converts it, and
 * the job saves the result. Pictures are read from the media folder when a banner renders, so the
 * room and product images have to be there first.
 */
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { bannerSizes, bannerPath, banners } from '../../data/banners';
import type { Banner, BannerFormat } from '../../data/banners';
import type { Language } from '../../shop/types';
import { saveDataUrl, type RenderJob } from './files';

const backend = join(__dirname, '../..');

/** One banner image per format and language. */
export const bannerJobs = (): RenderJob[] =>
  banners.flatMap((banner) =>
    banner.formats.flatMap((format) =>
      (['en', 'ar'] as const).map((language) => {
        const path = join(backend, bannerPath(banner.name, format, language));
        const render = async (studio: Page) =>
          saveDataUrl(
            path,
            await screenshotToWebp(studio, bannerSizes[format], toHtml(banner, format, language)),
          );
        return { path, subject: 'banners', render };
      }),
    ),
  );

/** Uses a new page, because the studio’s own page holds the 3D scene. */
async function screenshotToWebp(
  studio: Page,
  [width, height]: readonly [number, number],
  html: string,
) {
  // The viewport is the banner's size, so the screenshot needs no cropping. `browser()` is null
  // for a context launched as persistent, so the studio page has to come from an ordinary browser.
  const page = await studio.context().browser()!.newPage({ viewport: { width, height } });
  await page.setContent(html);
  // Text drawn before the embedded fonts are ready would show in a fallback font.
  await page.evaluate(() => document.fonts.ready);
  const screenshot = (await page.screenshot()).toString('base64');
  // Playwright's screenshot is a PNG, so the page itself redraws it on a canvas, which can export
  // WebP.
  const webp = await page.evaluate(async (png) => {
    const image = new Image();
    image.src = `data:image/png;base64,${png}`;
    await image.decode();
    const canvas = document.createElement('canvas');
    canvas.width = image.width;
    canvas.height = image.height;
    canvas.getContext('2d')?.drawImage(image, 0, 0);
    return canvas.toDataURL('image/webp', 0.8);
  }, screenshot);
  await page.close();
  return webp;
}

/** Tall banners have their text above the furniture, the others next to the image. */
function toHtml(banner: Banner, format: BannerFormat, language: Language): string {
  const { headline, line, code, backgroundColor, textColor } = banner;
  const isTall = format === 'tall';
  const fontSize = { tall: 92, wide: 62, strip: 50 }[format];
  // The halves aren’t mirrored in Arabic, because each has its own link.
  const fixedDirection = `flex-direction: ${language === 'ar' ? 'row-reverse' : 'row'}`;
  // A headline such as "Sofas | Lamps" becomes two headings, and more than one heading switches
  // the text to the `halves` layout.
  const headlines = headline[language].split(' | ').map((each) => `<h1>${each}</h1>`);

  // Logical insets let text and images swap sides in Arabic. The images' own row is reversed
  // there, which cancels the right-to-left order and keeps the first picture on the left in both
  // languages. Letter spacing is zero in Arabic, whose letters join.
  return `<!doctype html><html lang="${language}" dir="${language === 'ar' ? 'rtl' : 'ltr'}"><style>
    ${fontFace('Figtree', 'figtree/700Bold/Figtree_700Bold.ttf')}
    ${fontFace('Almarai', 'almarai/800ExtraBold/Almarai_800ExtraBold.ttf')}
    * { box-sizing: border-box; margin: 0 }
    body { height: 100vh; overflow: hidden; background: ${backgroundColor}; color: ${textColor};
      font-family: Figtree, Almarai }
    .images { position: absolute; inset-block: 0; inset-inline: ${isTall ? 0 : '50%'} 0; display: flex; ${fixedDirection} }
    img { flex: 1; min-width: 0; height: 100%; object-fit: cover }
    .text { position: absolute; ${
      isTall
        ? 'inset: 64px 64px auto'
        : 'inset-block: 0; inset-inline: 52px 52%; display: flex; flex-direction: column; justify-content: center; align-items: start'
    } }
    .halves { inset: 56px 0 auto; display: flex; ${fixedDirection}; text-align: center }
    .halves h1 { flex: 1 }
    h1 { font-size: ${fontSize}px; line-height: 1.12; letter-spacing: ${language === 'ar' ? 0 : -1}px }
    p { font-size: ${isTall ? 40 : 30}px; line-height: 1.35; margin-top: 14px }
    code { direction: ltr; font: inherit; font-size: 32px; margin-top: 22px; padding: 8px 22px;
      border: 3px dashed ${textColor}; border-radius: 10px }
  </style>
  <div class="images">${imageTags(banner, format)}</div>
  <div class="text ${headlines.length > 1 ? 'halves' : ''}">${headlines.join('')}
    ${line ? `<p>${line[language]}</p>` : ''}${code ? `<code>${code}</code>` : ''}</div>`;
}

/**
 * Strips use the wide room pictures, the other formats the square ones. A piece, if there is one,
 * comes last and takes an equal share of the width.
 */
const imageTags = ({ rooms, piece }: Banner, format: BannerFormat) =>
  [
    ...rooms.map((room) => `rooms/${room}-${format === 'strip' ? 'wide' : 'square'}`),
    ...(piece ? [`products/${piece}-angle`] : []),
  ]
    .map((name) => `<img src="${imageDataUrl(name)}">`)
    .join('');

/**
 * A picture that doesn't exist yet becomes an empty data URL, so the banner still renders without
 * it. A font that can't be read throws instead.
 */
function imageDataUrl(name: string): string {
  const path = join(backend, `media/${name}.webp`);
  return existsSync(path)
    ? `data:image/webp;base64,${readFileSync(path).toString('base64')}`
    : 'data:,';
}

function fontFace(family: string, file: string): string {
  const path = join(backend, `../node_modules/@expo-google-fonts/${file}`);
  const data = readFileSync(path).toString('base64');
  return `@font-face { font-family: ${family}; src: url(data:font/ttf;base64,${data}) }`;
}
