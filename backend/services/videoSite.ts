import { raw } from 'hono/html';

import { spinVideoProducts } from '../data/videos';
import { html } from '../http/page';
import { restService } from '../http/rest';
import { ApiError } from '../shop/state';

/** The site that shows the films of products, by id: pages of nothing but a film. */
export const videoSiteService = restService('videoSite', '/embed', {
  'GET /:id': ({ params }) => {
    const film = filmOf(params.id);
    return page(
      '#000',
      html`<video src="${film}.mp4" poster="${film}.jpg" controls loop playsinline></video>`,
    );
  },

  /** The piece turns by itself until a finger turns it. */
  'GET /:id/around': ({ params }) => {
    const film = filmOf(params.id);
    return page(
      '#f4f2ee',
      html`<video src="${film}.mp4" poster="${film}.jpg" autoplay loop muted playsinline></video>
        <script>
          ${raw(`(${turnByFinger})()`)};
        </script>`,
    );
  },
});

function filmOf(id = '') {
  if (!spinVideoProducts.some((piece) => piece.join('-') === id)) {
    throw new ApiError('This video isn’t available', 404);
  }
  return `/media/videos/${id}`;
}

const page = async (ground: string, content: ReturnType<typeof html>) =>
  new Response(
    String(
      await html`<!doctype html>
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <style>
          body {
            margin: 0;
            height: 100vh;
            background: ${ground};
            touch-action: pan-y;
          }
          video {
            width: 100%;
            height: 100%;
          }
        </style>
        <body>
          ${content}
        </body>`,
    ),
    { headers: { 'content-type': 'text/html; charset=utf-8' } },
  );

/** Runs in the page. The width of the page is one whole turn. */
const turnByFinger = `function () {
  const film = document.querySelector('video');
  let start;
  addEventListener('pointerdown', (finger) => {
    film.pause();
    start = { x: finger.clientX, time: film.currentTime };
  });
  addEventListener('pointermove', (finger) => {
    if (!start) return;
    const moved = ((start.x - finger.clientX) / innerWidth) * film.duration;
    film.currentTime = (((start.time + moved) % film.duration) + film.duration) % film.duration;
  });
  for (const end of ['pointerup', 'pointercancel']) addEventListener(end, () => (start = undefined));
}`;
