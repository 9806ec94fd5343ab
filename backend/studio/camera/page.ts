import { drawIcon, drawSplash } from './brand';
import { photographCorner, photographRoom, photographStep, photographWalk } from './interior';
import { photographProduct, photographTurning } from './product';

declare global {
  interface Window {
    studio: typeof studio;
  }
}

/** What the command asks of the page: pictures as data addresses. */
const studio = {
  product: (shot: Parameters<typeof photographProduct>[0]) => picture(photographProduct(shot)),
  room: (shot: Parameters<typeof photographRoom>[0]) => picture(photographRoom(shot)),
  corner: (shot: Parameters<typeof photographCorner>[0]) => picture(photographCorner(shot)),
  turning: (shot: Parameters<typeof photographTurning>[0]) => frame(photographTurning(shot)),
  walk: (shot: Parameters<typeof photographWalk>[0]) => frame(photographWalk(shot)),
  step: (shot: Parameters<typeof photographStep>[0]) => frame(photographStep(shot)),
  doorway: (shot: Parameters<typeof photographWalk>[0]) => picture(photographWalk(shot)),
  icon: (...icon: Parameters<typeof drawIcon>) => drawing(drawIcon(...icon)),
  splash: (...moment: Parameters<typeof drawSplash>) => drawing(drawSplash(...moment)),
};

const picture = (canvas: HTMLCanvasElement) => canvas.toDataURL('image/webp', 0.82);
const frame = (canvas: HTMLCanvasElement) => canvas.toDataURL('image/jpeg', 0.95);
const drawing = (canvas: HTMLCanvasElement) => canvas.toDataURL('image/png');

window.studio = studio;
