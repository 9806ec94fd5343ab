/*
 * Turns the lists of pieces and rooms into orders for short films. A turning piece yields a still
 * and a film from the same camera call, a room only a film.
 */
import type { Page } from '@playwright/test';
import { turningPieces, walks } from '../../data/films';
import { footage, layers, picture, type Order, type Size } from './files';

/** Pieces that turn once, each with its first picture, and slow walks into rooms. */
export const films = () => [...turningPieces.flatMap(turn), ...walks.map(walk)];

function turn([kind, finish]: (typeof turningPieces)[number]): Order[] {
  const [subject, name, side] = [`${kind} ${finish}`, `videos/${kind}-${finish}`, 720];
  const about = { kind, finish, width: side, height: side };
  // Fixes the number of layers first and returns the function that `picture` and `footage` expect.
  // `picture` calls it with share 0, so the still shows the start of the turn in 28 layers instead
  // of 10.
  const take = (count: number) => (page: Page, share: number) =>
    page.evaluate((wanted) => window.studio.turning(wanted), {
      kind,
      finish,
      share,
      side,
      layers: count,
    });
  return [
    picture(subject, { file: `${name}.jpg`, ...about }, take(layers.product)),
    footage(
      subject,
      { file: `${name}.mp4`, ...about, duration: 4 },
      { kilobytes: 240 },
      take(layers.film),
    ),
  ];
}

function walk(room: string): Order {
  const name = `videos/${room}`;
  const size: Size = [540, 960];
  // Taken from `size`, so the index cannot differ from the frames.
  const about = { room, width: size[0], height: size[1] };
  const look = { kilobytes: 240, hasMusic: true };
  return footage(room, { file: `${name}.mp4`, ...about, duration: 5 }, look, (page, share) =>
    page.evaluate((wanted) => window.studio.walk(wanted), {
      room,
      share,
      size,
      layers: layers.film,
    }),
  );
}
