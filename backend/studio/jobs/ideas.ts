/*
 * Creates phone-sized pictures of rooms and corners, and walkthrough videos with a poster. All of
 * them use the room as subject, corners included, so they share its scene. One chosen walkthrough
 * is also cut into a stream, which needs the finished video file.
 */
import { ideaVideos, streamedVideo } from '../../data/videos';
import range from '../range.json';
import { corners } from '../rooms/corners';
import { videoJob, sampleCounts, imageJob, type RenderJob, type Size } from './files';
import { createHlsStream } from './encodeVideo';

/** The size of a phone screen. */
const size: Size = [540, 1170];
const [width, height] = size;

/** Images of rooms and their corners, and walkthrough videos. */
export const ideaJobs = () => [
  ...Object.keys(range.rooms).map(roomJob),
  ...Object.keys(corners).map(cornerJob),
  ...ideaVideos.flatMap(walkthroughJobs),
];

function roomJob(room: string): RenderJob {
  const shotOptions = { room, format: 'tall' as const, size, layers: sampleCounts.room };
  return imageJob(room, { file: `ideas/${room}.webp`, room, width, height }, (page) =>
    page.evaluate((input) => window.studio.renderRoom(input), shotOptions),
  );
}

function cornerJob(name: string): RenderJob {
  // The first item of a corner is its room, which becomes the subject and is listed in the index.
  const [room] = corners[name]!;
  const shotOptions = { name, size, layers: sampleCounts.room };
  return imageJob(room, { file: `ideas/${name}.webp`, room, width, height }, (page) =>
    page.evaluate((input) => window.studio.renderCorner(input), shotOptions),
  );
}

function walkthroughJobs(room: string): RenderJob[] {
  const name = `ideas/${room}-walk`;
  const details = { room, width, height };
  // Shared by the poster and the video, whose frames replace only the progress and the lower
  // sample count.
  const firstFrame = { room, progress: 0, size, layers: sampleCounts.room };
  const options = { kilobytes: 260, isBoomerang: true, hasMusic: true };
  const video = videoJob(
    room,
    { file: `${name}.mp4`, ...details, duration: 10 },
    options,
    (page, progress) =>
      page.evaluate((input) => window.studio.renderWalkthroughFrame(input), {
        ...firstFrame,
        progress,
        layers: sampleCounts.video,
      }),
  );
  // The stream has to stay behind its video, as it reads that file.
  return [
    imageJob(room, { file: `${name}.webp`, ...details }, (page) =>
      page.evaluate((input) => window.studio.renderWalkthroughPoster(input), firstFrame),
    ),
    video,
    ...(room === streamedVideo ? [streamJob(video)] : []),
  ];
}

function streamJob(video: RenderJob): RenderJob {
  // `ideas/den-walk.mp4` becomes `ideas/den-walk/index.m3u8`, a folder of its own for the numbered
  // segments.
  const path = video.path.replace('.mp4', '/index.m3u8');
  const file = video.entry!.file.replace('.mp4', '/index.m3u8');
  return {
    ...video,
    path,
    entry: { ...video.entry!, file },
    // Ignores the page, since it only cuts the existing video.
    render: () => createHlsStream(video.path, path),
  };
}
