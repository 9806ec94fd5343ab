/*
 * Pairs each room of the range with each picture format and makes an image job whose shot
 * window.studio draws in the page.
 */
import range from '../range.json';
import type { ImageFormat } from '../rooms';
import { sampleCounts, imageJob, type Size } from './files';

const sizes: Record<ImageFormat, Size> = {
  wide: [1500, 844],
  square: [1000, 1000],
  tall: [844, 1500],
};

export const roomJobs = () =>
  Object.keys(range.rooms).flatMap((room) =>
    (Object.keys(sizes) as ImageFormat[]).map((view) => {
      // One table feeds both the entry and the shot, so the recorded size matches the requested
      // one.
      const [width, height] = sizes[view];
      const entry = { file: `rooms/${room}-${view}.webp`, room, view, width, height };
      const shotOptions = { room, format: view, size: sizes[view], layers: sampleCounts.room };
      return imageJob(room, entry, (page) =>
        page.evaluate((input) => window.studio.renderRoom(input), shotOptions),
      );
    }),
  );
