import { ideaVideos, streamedVideo } from '../../data/videos';
import range from '../range.json';
import { corners } from '../rooms/corners';
import { videoJob, sampleCounts, imageJob, type RenderJob, type Size } from './files';
import { createHlsStream } from './encodeVideo';

/** They fill a phone. */
const size: Size = [540, 1170];
const [width, height] = size;

/** Rooms, their corners and slow walks into them, for the ideas page. */
export const ideas = () => [
  ...Object.keys(range.rooms).map(wholeRoom),
  ...Object.keys(corners).map(corner),
  ...ideaVideos.flatMap(walk),
];

function wholeRoom(room: string): RenderJob {
  const shot = { room, cut: 'tall' as const, size, layers: sampleCounts.room };
  return imageJob(room, { file: `ideas/${room}.webp`, room, width, height }, (page) =>
    page.evaluate((wanted) => window.studio.room(wanted), shot),
  );
}

function corner(name: string): RenderJob {
  const [room] = corners[name]!;
  const shot = { name, size, layers: sampleCounts.room };
  return imageJob(room, { file: `ideas/${name}.webp`, room, width, height }, (page) =>
    page.evaluate((wanted) => window.studio.corner(wanted), shot),
  );
}

function walk(room: string): RenderJob[] {
  const name = `ideas/${room}-walk`;
  const about = { room, width, height };
  const first = { room, share: 0, size, layers: sampleCounts.room };
  // Long enough to read what is written over it.
  const look = { kilobytes: 260, returns: true, hasMusic: true };
  const whole = videoJob(
    room,
    { file: `${name}.mp4`, ...about, duration: 10 },
    look,
    (page, share) =>
      page.evaluate((wanted) => window.studio.walk(wanted), {
        ...first,
        share,
        layers: sampleCounts.film,
      }),
  );
  return [
    imageJob(room, { file: `${name}.webp`, ...about }, (page) =>
      page.evaluate((wanted) => window.studio.doorway(wanted), first),
    ),
    whole,
    ...(room === streamedVideo ? [playlist(whole)] : []),
  ];
}

function playlist(whole: RenderJob): RenderJob {
  const path = whole.path.replace('.mp4', '/index.m3u8');
  const file = whole.entry!.file.replace('.mp4', '/index.m3u8');
  return {
    ...whole,
    path,
    entry: { ...whole.entry!, file },
    make: () => createHlsStream(whole.path, path),
  };
}
