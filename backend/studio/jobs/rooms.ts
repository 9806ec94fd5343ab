import range from '../range.json';
import type { ImageFormat } from '../rooms';
import { sampleCounts, imageJob, type Size } from './files';

const cuts: Record<ImageFormat, Size> = {
  wide: [1500, 844],
  square: [1000, 1000],
  tall: [844, 1500],
};

export const rooms = () =>
  Object.keys(range.rooms).flatMap((room) =>
    (Object.keys(cuts) as ImageFormat[]).map((view) => {
      const [width, height] = cuts[view];
      const about = { file: `rooms/${room}-${view}.webp`, room, view, width, height };
      const shot = { room, cut: view, size: cuts[view], layers: sampleCounts.room };
      return imageJob(room, about, (page) =>
        page.evaluate((wanted) => window.studio.room(wanted), shot),
      );
    }),
  );
