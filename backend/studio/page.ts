/*
 * Runs in the browser and puts the drawing functions on `window.studio`, where the command reaches
 * them. Each draws to a canvas and returns it as a data address, since a canvas itself cannot be
 * passed out of the page.
 */
import { drawIcon, drawSplash } from './brand';
import { photographRoom, photographWalk } from './interior';
import { photographProduct, photographTurning, type View } from './product';
import type { Cut } from './rooms';

declare global {
  // Typed from the object itself, so callers are checked against the real parameters.
  interface Window {
    studio: typeof studio;
  }
}

type Size = [width: number, height: number];

/** What the command may ask of the page: pictures as data addresses. */
const studio = {
  product: (kind: string, finish: string, view: View, samples: number) =>
    webp(photographProduct(kind, finish, view, samples)),
  room: (name: string, cut: Cut, size: Size, samples: number) =>
    webp(photographRoom(name, cut, size, samples)),
  turning: (kind: string, finish: string, share: number, samples: number) =>
    frame(photographTurning(kind, finish, share, samples)),
  walk: (name: string, share: number, size: Size, samples: number) =>
    frame(photographWalk(name, share, size, samples)),
  splash: (share: number, size: Size) => drawSplash(share, size).toDataURL('image/png'),
  icon: (size: number, ground?: 'night') => drawIcon(size, ground).toDataURL('image/png'),
};

const webp = (canvas: HTMLCanvasElement) => canvas.toDataURL('image/webp', 0.78);
/**
 * Higher quality than `webp`, because frames are compressed again when they become a film.
 */
const frame = (canvas: HTMLCanvasElement) => canvas.toDataURL('image/jpeg', 0.95);

window.studio = studio;
