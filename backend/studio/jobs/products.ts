import type { CameraAngle } from '../camera/product';
import range from '../range.json';
import { sampleCounts, imageJob } from './files';

const side = 800;

export const products = () =>
  Object.entries(range.pieces).flatMap(([kind, finishes]) =>
    finishes.flatMap((finish) =>
      (range.views as CameraAngle[]).map((view) => {
        const file = `products/${kind}-${finish}-${view}.webp`;
        const about = { file, kind, finish, view, width: side, height: side };
        const shot = { kind, finish, view, side, layers: sampleCounts.product };
        return imageJob(`${kind} ${finish}`, about, (page) =>
          page.evaluate((wanted) => window.studio.product(wanted), shot),
        );
      }),
    ),
  );
