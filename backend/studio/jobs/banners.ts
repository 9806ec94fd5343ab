import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { bannerSizes, bannerPath, banners as all } from '../../data/banners';
import type { Banner, BannerFormat } from '../../data/banners';
import type { Language } from '../../shop/types';
import { save, type RenderJob } from './files';

const backend = join(__dirname, '../..');

/** Rooms and products with words on them, once for each language. */
export const banners = (): RenderJob[] =>
  all.flatMap((banner) =>
    banner.formats.flatMap((cut) =>
      (['en', 'ar'] as const).map((language) => {
        const path = join(backend, bannerPath(banner.name, cut, language));
        const make = async (studio: Page) =>
          save(path, await photograph(studio, bannerSizes[cut], draw(banner, cut, language)));
        return { path, subject: 'banners', make };
      }),
    ),
  );

/** The studio's own page stays as it is. */
async function photograph(studio: Page, [width, height]: readonly [number, number], html: string) {
  const page = await studio.context().browser()!.newPage({ viewport: { width, height } });
  await page.setContent(html);
  await page.evaluate(() => document.fonts.ready);
  const shot = (await page.screenshot()).toString('base64');
  const picture = await page.evaluate(async (png) => {
    const image = new Image();
    image.src = `data:image/png;base64,${png}`;
    await image.decode();
    const canvas = document.createElement('canvas');
    canvas.width = image.width;
    canvas.height = image.height;
    canvas.getContext('2d')?.drawImage(image, 0, 0);
    return canvas.toDataURL('image/webp', 0.8);
  }, shot);
  await page.close();
  return picture;
}

/** Tall ones have their words on the wall above the furniture, the others beside the picture. */
function draw(banner: Banner, cut: BannerFormat, language: Language): string {
  const { headline, line, code, backgroundColor, textColor } = banner;
  const isTall = cut === 'tall';
  const size = { tall: 92, wide: 62, strip: 50 }[cut];
  // The halves of a picture keep their sides: each has its own link.
  const fromLeft = `flex-direction: ${language === 'ar' ? 'row-reverse' : 'row'}`;
  const words = headline[language].split(' | ').map((each) => `<h1>${each}</h1>`);

  return `<!doctype html><html lang="${language}" dir="${language === 'ar' ? 'rtl' : 'ltr'}"><style>
    ${font('Figtree', 'figtree/700Bold/Figtree_700Bold.ttf')}
    ${font('Almarai', 'almarai/800ExtraBold/Almarai_800ExtraBold.ttf')}
    * { box-sizing: border-box; margin: 0 }
    body { height: 100vh; overflow: hidden; background: ${backgroundColor}; color: ${textColor};
      font-family: Figtree, Almarai }
    .pictures { position: absolute; inset-block: 0; inset-inline: ${isTall ? 0 : '50%'} 0; display: flex; ${fromLeft} }
    img { flex: 1; min-width: 0; height: 100%; object-fit: cover }
    .words { position: absolute; ${
      isTall
        ? 'inset: 64px 64px auto'
        : 'inset-block: 0; inset-inline: 52px 52%; display: flex; flex-direction: column; justify-content: center; align-items: start'
    } }
    .halves { inset: 56px 0 auto; display: flex; ${fromLeft}; text-align: center }
    .halves h1 { flex: 1 }
    h1 { font-size: ${size}px; line-height: 1.12; letter-spacing: ${language === 'ar' ? 0 : -1}px }
    p { font-size: ${isTall ? 40 : 30}px; line-height: 1.35; margin-top: 14px }
    code { direction: ltr; font: inherit; font-size: 32px; margin-top: 22px; padding: 8px 22px;
      border: 3px dashed ${textColor}; border-radius: 10px }
  </style>
  <div class="pictures">${pictures(banner, cut)}</div>
  <div class="words ${words.length > 1 ? 'halves' : ''}">${words.join('')}
    ${line ? `<p>${line[language]}</p>` : ''}${code ? `<code>${code}</code>` : ''}</div>`;
}

const pictures = ({ rooms, piece }: Banner, cut: BannerFormat) =>
  [
    ...rooms.map((room) => `rooms/${room}-${cut === 'strip' ? 'wide' : 'square'}`),
    ...(piece ? [`products/${piece}-angle`] : []),
  ]
    .map((name) => `<img src="${picture(name)}">`)
    .join('');

function picture(name: string): string {
  const path = join(backend, `media/${name}.webp`);
  return existsSync(path)
    ? `data:image/webp;base64,${readFileSync(path).toString('base64')}`
    : 'data:,';
}

function font(family: string, file: string): string {
  const path = join(backend, `../node_modules/@expo-google-fonts/${file}`);
  const data = readFileSync(path).toString('base64');
  return `@font-face { font-family: ${family}; src: url(data:font/ttf;base64,${data}) }`;
}
