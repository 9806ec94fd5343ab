/*
 * Makes orders for the ideas page: a tall still of each room and each corner, and for chosen rooms
 * a walk with its opening picture. One of the walks may also get a streaming playlist, made from
 * the finished film.
 */
import { ideaFilms, streamedFilm } from '../../data/films';
import range from '../range.json';
import { corners } from '../rooms/corners';
import { footage, layers, picture, type Order, type Size } from './files';
import { stream } from './film';

/** They fill a phone. */
const size: Size = [540, 1170];
const [width, height] = size;

/** Rooms, their corners and slow walks into them, for the ideas page. */
export const ideas = () => [
  ...Object.keys(range.rooms).map(wholeRoom),
  ...Object.keys(corners).map(corner),
  ...ideaFilms.flatMap(walk),
];

function wholeRoom(room: string): Order {
  // The cut chooses the tall view, but the size is this page's own 540 by 1170.
  const shot = { room, cut: 'tall' as const, size, layers: layers.room };
  return picture(room, { file: `ideas/${room}.webp`, room, width, height }, (page) =>
    page.evaluate((wanted) => window.studio.room(wanted), shot),
  );
}

function corner(name: string): Order {
  // The names come from the keys of `corners`, so the entry exists. The corner's room becomes the
  // subject, which groups it with other pictures of that room.
  const [room] = corners[name]!;
  const shot = { name, size, layers: layers.room };
  return picture(room, { file: `ideas/${name}.webp`, room, width, height }, (page) =>
    page.evaluate((wanted) => window.studio.corner(wanted), shot),
  );
}

function walk(room: string): Order[] {
  const name = `ideas/${room}-walk`;
  const about = { room, width, height };
  // Describes the opening picture; the film reuses it, replacing the share and lowering the layers
  // for each frame.
  const first = { room, share: 0, size, layers: layers.room };
  // Long enough to read what is written over it.
  const look = { kilobytes: 260, returns: true, hasMusic: true };
  const whole = footage(
    room,
    { file: `${name}.mp4`, ...about, duration: 10 },
    look,
    (page, share) =>
      page.evaluate((wanted) => window.studio.walk(wanted), {
        ...first,
        share,
        layers: layers.film,
      }),
  );
  return [
    picture(room, { file: `${name}.webp`, ...about }, (page) =>
      page.evaluate((wanted) => window.studio.doorway(wanted), first),
    ),
    whole,
    ...(room === streamedFilm ? [playlist(whole)] : []),
  ];
}

function playlist(whole: Order): Order {
  // "ideas/x-walk.mp4" becomes "ideas/x-walk/index.m3u8", a folder beside the film. `make` reads
  // the film, so the film's order must run first.
  const path = whole.path.replace('.mp4', '/index.m3u8');
  const file = whole.entry!.file.replace('.mp4', '/index.m3u8');
  return { ...whole, path, entry: { ...whole.entry!, file }, make: () => stream(whole.path, path) };
}
