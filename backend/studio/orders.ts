/*
 * Lists the pictures and films to make, each as an order that does nothing until its `make` is
 * called with a page. A still asks `window.studio` in that page for a data address, decodes it and
 * writes it to disk; a film hands its frames, decoded the same way, to `film`. Catalogue files go
 * to the media folder with an entry for the index, brand files to the app's assets without one.
 * Order matters in one place: a playlist is cut from a film that must already be on disk.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { Page } from '@playwright/test';
import { film, stream } from './film';
import type { View } from './product';
import range from './range.json';
import type { Cut } from './rooms';

/** What the index says of a file, so that pages can lay out before it has loaded. */
export interface Entry {
  /**
   * Relative to the media folder, with forward slashes; the path on disk is derived from it.
   */
  file: string;
  kind?: string;
  finish?: string;
  room?: string;
  view?: string;
  width: number;
  height: number;
  /** Seconds. */
  duration?: number;
}

/** One file to make. Those of one `subject` need the same things set up. */
export interface Order {
  path: string;
  subject: string;
  /**
   * Left out for brand files, which the index does not describe.
   */
  entry?: Entry;
  make: (page: Page) => Promise<void>;
}

/**
 * Resolved from this folder, so the working directory does not matter.
 */
const media = join(__dirname, '../media');
const assets = join(__dirname, '../../src/assets');

/** Light falls from so many places; a film shows each picture too briefly to need as many. */
const samples = { product: 28, room: 36, frame: 10 };

type Size = [width: number, height: number];
/**
 * The record type demands a size for every cut, and its keys also serve as the list of views to
 * take.
 */
const cuts: Record<Cut, Size> = { wide: [1500, 844], square: [1000, 1000], tall: [844, 1500] };

const turning = [
  ['bed', 'oatmeal'],
  ['sofa', 'teal'],
  ['armchair', 'mustard'],
  ['recliner', 'cognac'],
  ['office-chair', 'black'],
  ['dining-chair', 'oak'],
] as const;
const walks = ['living-sand', 'bedroom-navy'];
/**
 * Must also be one of `walks`, or no playlist is made.
 */
const streamed = 'living-sand';

/**
 * A function, because the lists it calls are constants defined further down; an array built here
 * while loading would fail.
 */
export const orders = (): Order[] => [
  ...products(),
  ...rooms(),
  ...turns(),
  ...visits(),
  ...brand(),
];

/**
 * One order per kind, finish and view. All views of a piece share a subject, so its setup can be
 * reused. The callback given to `evaluate` runs in the browser and cannot see variables from here,
 * which is why everything it needs is passed as a second argument.
 */
const products = () =>
  Object.entries(range.pieces).flatMap(([kind, finishes]) =>
    finishes.flatMap((finish) =>
      (range.views as View[]).map((view) =>
        picture(
          `${kind} ${finish}`,
          {
            file: `products/${kind}-${finish}-${view}.webp`,
            kind,
            finish,
            view,
            width: 800,
            height: 800,
          },
          (page) =>
            page.evaluate(
              (shot) => window.studio.product(shot.kind, shot.finish, shot.view, shot.samples),
              { kind, finish, view, samples: samples.product },
            ),
        ),
      ),
    ),
  );

const rooms = () =>
  Object.keys(range.rooms).flatMap((room) =>
    (Object.keys(cuts) as Cut[]).map((view) => {
      // The entry and the shot take their size from the same cut, so the index matches the
      // picture.
      const [width, height] = cuts[view];
      return picture(
        room,
        { file: `rooms/${room}-${view}.webp`, room, view, width, height },
        (page) =>
          page.evaluate(
            (shot) => window.studio.room(shot.room, shot.view, shot.size, shot.samples),
            {
              room,
              view,
              size: cuts[view],
              samples: samples.room,
            },
          ),
      );
    }),
  );

const turns = () =>
  turning.flatMap(([kind, finish]) => {
    const name = `videos/${kind}-${finish}`;
    const about = { kind, finish, width: 720, height: 720 };
    // `share` is the progress through the turn, from 0. The poster is the picture at 0 with 28
    // samples, where film frames get 10.
    const at = (page: Page, share: number, count: number) =>
      page.evaluate(
        (shot) => window.studio.turning(shot.kind, shot.finish, shot.share, shot.count),
        { kind, finish, share, count },
      );
    return [
      picture(`${kind} ${finish}`, { file: `${name}.jpg`, ...about }, (page) =>
        at(page, 0, samples.product),
      ),
      footage(
        `${kind} ${finish}`,
        { file: `${name}.mp4`, ...about, duration: 4 },
        25,
        (page, share) => at(page, share, samples.frame),
      ),
    ];
  });

const visits = () =>
  walks.flatMap((room) => {
    const name = `videos/${room}`;
    const size: Size = [720, 1280];
    // Must repeat the numbers in `size`, since the index reports these while the page draws at
    // those.
    const about = { room, width: 720, height: 1280 };
    const at = (page: Page, share: number, count: number) =>
      page.evaluate((shot) => window.studio.walk(shot.room, shot.share, shot.size, shot.count), {
        room,
        share,
        size,
        count,
      });
    // Kept in a variable because the playlist needs this order's path.
    const walk = footage(room, { file: `${name}.mp4`, ...about, duration: 5 }, 27, (page, share) =>
      at(page, share, samples.frame),
    );
    const poster = picture(room, { file: `${name}.jpg`, ...about }, (page) =>
      at(page, 0, samples.room),
    );
    // The playlist comes last since it reads the finished film.
    return room === streamed ? [poster, walk, playlist(walk, name)] : [poster, walk];
  });

/**
 * Keeps the film's subject, size and duration and changes only where the result lies. The entry is
 * there because `footage` always sets it.
 */
const playlist = (whole: Order, name: string): Order => {
  const path = join(media, name, 'index.m3u8');
  return {
    ...whole,
    path,
    entry: { ...whole.entry!, file: `${name}/index.m3u8` },
    // Needs no page: it works from the film on disk, and makes its own folder first.
    make: async () => {
      mkdirSync(dirname(path), { recursive: true });
      await stream(whole.path, dirname(path));
    },
  };
};

/** What the phone shows of the app before and while it starts. */
const brand = (): Order[] => {
  const size: Size = [1080, 1920];
  // Goes through `save` like a picture, but into the assets and without an entry.
  const drawn = (file: string, draw: (page: Page) => Promise<string>): Order => ({
    path: join(assets, file),
    subject: 'brand',
    make: async (page) => save(join(assets, file), await draw(page)),
  });
  const splashAt = (page: Page, share: number) =>
    page.evaluate((shot) => window.studio.splash(shot.share, shot.size), { share, size });
  const path = join(assets, 'splash.mp4');
  return [
    drawn('icon.png', (page) => page.evaluate(() => window.studio.icon(1024, 'night'))),
    drawn('adaptive-icon.png', (page) => page.evaluate(() => window.studio.icon(1024))),
    drawn('favicon.png', (page) => page.evaluate(() => window.studio.icon(48, 'night'))),
    drawn('splash.png', (page) => splashAt(page, 0)),
    {
      path,
      subject: 'brand',
      // 75 frames at 30 per second last 2.5 seconds. The still splash is the same drawing at share
      // 0.
      make: (page) =>
        film(path, { count: 75, rate: 30, quality: 20 }, async (share) =>
          decoded(await splashAt(page, share)),
        ),
    },
  ];
};

function picture(subject: string, entry: Entry, take: (page: Page) => Promise<string>): Order {
  const path = join(media, entry.file);
  return { path, subject, entry, make: async (page) => save(path, await take(page)) };
}

/**
 * `take` is asked for one frame at a time, by its share of the film.
 */
function footage(
  subject: string,
  entry: Entry & { duration: number },
  quality: number,
  take: (page: Page, share: number) => Promise<string>,
): Order {
  const path = join(media, entry.file);
  const rate = 24;
  const make = async (page: Page) => {
    // Frames do not pass through `save`, so the folder has to be made here.
    mkdirSync(dirname(path), { recursive: true });
    // The frame count follows from the duration in the entry, 4 * 24 = 96 for a turn, so the index
    // and the film agree.
    await film(path, { count: entry.duration * rate, rate, quality }, async (share) =>
      decoded(await take(page, share)),
    );
  };
  return { path, subject, entry, make };
}

/**
 * Creates missing folders and overwrites an earlier file.
 */
function save(path: string, url: string) {
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, decoded(url));
}

/**
 * Keeps what follows the first comma, so "data:image/png;base64,AAAA" leaves "AAAA". Without a
 * comma the index is -1 and the whole text is decoded.
 */
const decoded = (url: string) => Buffer.from(url.slice(url.indexOf(',') + 1), 'base64');
