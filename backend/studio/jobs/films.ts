/*
 * Builds the jobs for product turns and room walks. Each passes a share of the film to the studio
 * page, which draws that one frame and returns it as a data URL. Products use their kind and
 * finish as subject, rooms their name, so jobs on the same thing can share a scene.
 */
import type { Page } from '@playwright/test';
import { spinVideoProducts, roomVideos } from '../../data/videos';
import { videoJob, sampleCounts, imageJob, type RenderJob, type Size } from './files';

/** Pieces that turn once, each with its first picture, and slow walks into rooms, in two shapes. */
export const films = () => [
  ...spinVideoProducts.flatMap(turn),
  ...roomVideos.map(walk),
  ...roomVideos.map(stepIn),
];

function turn([kind, finish]: (typeof spinVideoProducts)[number]): RenderJob[] {
  const [subject, name, side] = [`${kind} ${finish}`, `videos/${kind}-${finish}`, 720];
  const about = { kind, finish, width: side, height: side };
  // The inner function runs in the browser and can't see variables from here, so all it needs
  // travels in the second argument.
  const take = (count: number) => (page: Page, share: number) =>
    page.evaluate((wanted) => window.studio.turning(wanted), {
      kind,
      finish,
      share,
      side,
      layers: count,
    });
  // The still is taken at share 0, so it matches the start of the film. The film's 96 frames stop
  // at 95/96 of the turn, so the first view isn't shown twice when it loops.
  return [
    imageJob(subject, { file: `${name}.jpg`, ...about }, take(sampleCounts.product)),
    videoJob(
      subject,
      { file: `${name}.mp4`, ...about, duration: 4 },
      { kilobytes: 240 },
      take(sampleCounts.film),
    ),
  ];
}

function walk(room: string): RenderJob {
  const name = `videos/${room}`;
  const size: Size = [540, 960];
  const about = { room, width: size[0], height: size[1] };
  const look = { kilobytes: 240, hasMusic: true };
  return videoJob(room, { file: `${name}.mp4`, ...about, duration: 5 }, look, (page, share) =>
    page.evaluate((wanted) => window.studio.walk(wanted), {
      room,
      share,
      size,
      layers: sampleCounts.film,
    }),
  );
}

/** As wide as a banner. */
function stepIn(room: string): RenderJob {
  const size: Size = [854, 480];
  const about = { room, view: 'wide', width: size[0], height: size[1] };
  return videoJob(
    room,
    { file: `videos/${room}-wide.mp4`, ...about, duration: 8 },
    { kilobytes: 240, returns: true },
    (page, share) =>
      page.evaluate((wanted) => window.studio.step(wanted), {
        room,
        share,
        size,
        layers: sampleCounts.film,
      }),
  );
}
