/*
 * Lists the render jobs for the shop's moving pictures: spins first, then walkthroughs, then
 * zooms. Each job carries an entry for its file and a capture callback, which passes a progress
 * value to window.studio in the browser to draw that moment. Progress is the one thing that
 * changes between the frames of a video.
 */
import type { Page } from '@playwright/test';
import { spinVideoProducts, roomVideos } from '../../data/videos';
import { videoJob, sampleCounts, imageJob, type RenderJob, type Size } from './files';

/** Product spins with a poster image, and room videos in portrait and landscape format. */
export const videoJobs = () => [
  ...spinVideoProducts.flatMap(spinJobs),
  ...roomVideos.map(walkthroughJob),
  ...roomVideos.map(zoomJob),
];

function spinJobs([kind, finish]: (typeof spinVideoProducts)[number]): RenderJob[] {
  const [subject, name, sideLength] = [`${kind} ${finish}`, `videos/${kind}-${finish}`, 720];
  const details = { kind, finish, width: sideLength, height: sideLength };
  // Poster and video share this callback, so they show the same scene and differ just in the
  // number of layers. The options must be serialisable, as page.evaluate sends them to the
  // browser.
  const captureWith = (layers: number) => (page: Page, progress: number) =>
    page.evaluate((input) => window.studio.renderSpinFrame(input), {
      kind,
      finish,
      progress,
      sideLength,
      layers,
    });
  return [
    imageJob(subject, { file: `${name}.jpg`, ...details }, captureWith(sampleCounts.product)),
    videoJob(
      subject,
      { file: `${name}.mp4`, ...details, duration: 4 },
      { kilobytes: 240 },
      captureWith(sampleCounts.video),
    ),
  ];
}

function walkthroughJob(room: string): RenderJob {
  const name = `videos/${room}`;
  const size: Size = [540, 960];
  const details = { room, width: size[0], height: size[1] };
  const options = { kilobytes: 240, hasMusic: true };
  return videoJob(
    room,
    { file: `${name}.mp4`, ...details, duration: 5 },
    options,
    (page, progress) =>
      page.evaluate((input) => window.studio.renderWalkthroughFrame(input), {
        room,
        progress,
        size,
        layers: sampleCounts.video,
      }),
  );
}

/** A landscape video for banners. */
function zoomJob(room: string): RenderJob {
  const size: Size = [854, 480];
  // The file name needs its suffix too, because the portrait video of the same room already uses
  // the plain name.
  const details = { room, view: 'wide', width: size[0], height: size[1] };
  return videoJob(
    room,
    { file: `videos/${room}-wide.mp4`, ...details, duration: 8 },
    { kilobytes: 240, isBoomerang: true },
    (page, progress) =>
      page.evaluate((input) => window.studio.renderZoomFrame(input), {
        room,
        progress,
        size,
        layers: sampleCounts.video,
      }),
  );
}
