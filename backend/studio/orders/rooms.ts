/*
 * Makes one order per room and cut, with the cut's size going both to the index and to the page.
 */
import range from '../range.json';
import type { Cut } from '../rooms';
import { layers, picture, type Size } from './files';

/**
 * Its keys are the cuts to take, so a size added here also adds a picture of every room.
 */
const cuts: Record<Cut, Size> = { wide: [1500, 844], square: [1000, 1000], tall: [844, 1500] };

export const rooms = () =>
  Object.keys(range.rooms).flatMap((room) =>
    (Object.keys(cuts) as Cut[]).map((view) => {
      const [width, height] = cuts[view];
      const about = { file: `rooms/${room}-${view}.webp`, room, view, width, height };
      const shot = { room, cut: view, size: cuts[view], layers: layers.room };
      return picture(room, about, (page) =>
        page.evaluate((wanted) => window.studio.room(wanted), shot),
      );
    }),
  );
