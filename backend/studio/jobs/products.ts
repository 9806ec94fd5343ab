/*
 * Crosses the finishes of each product kind with the camera views in the range, giving one square
 * picture job per combination.
 */
import type { CameraAngle } from '../camera/product';
import range from '../range.json';
import { sampleCounts, imageJob } from './files';

const sideLength = 800;

export const productJobs = () =>
  Object.entries(range.products).flatMap(([kind, finishes]) =>
    finishes.flatMap((finish) =>
      (range.views as CameraAngle[]).map((view) => {
        const file = `products/${kind}-${finish}-${view}.webp`;
        const entry = { file, kind, finish, view, width: sideLength, height: sideLength };
        const shotOptions = { kind, finish, view, sideLength, layers: sampleCounts.product };
        // The options travel as an argument because the inner function runs in the browser, where
        // this module's variables don't exist.
        return imageJob(`${kind} ${finish}`, entry, (page) =>
          page.evaluate((input) => window.studio.renderProduct(input), shotOptions),
        );
      }),
    ),
  );
