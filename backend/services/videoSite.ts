import { raw } from 'hono/html';

import { spinVideoProducts } from '../data/videos';
import { html } from '../http/page';
import { restService } from '../http/rest';
import { ApiError } from '../shop/state';

/** The site that shows the films of products, by id: pages of nothing but a film. */
export const videoSiteService = restService('videoSite', '/embed', {
  'GET /:id': ({ params }) => {
    const videoPath = videoPathOf(params.id);
    return page(
      '#000',
      html`<video
        src="${videoPath}.mp4"
        poster="${videoPath}.jpg"
        controls
        loop
        playsinline
      ></video>`,
    );
  },

  /** The piece turns by itself until a finger turns it. */
  'GET /:id/around': ({ params }) => {
    const videoPath = videoPathOf(params.id);
    return page(
      '#f4f2ee',
      html`<video
          src="${videoPath}.mp4"
          poster="${videoPath}.jpg"
          autoplay
          loop
          muted
          playsinline
        ></video>
        <script>
          ${raw(`(${rotateOnDrag})()`)};
        </script>`,
    );
  },
});

function videoPathOf(id = '') {
  if (!spinVideoProducts.some((product) => product.join('-') === id)) {
    throw new ApiError('This video isn’t available', 404);
  }
  return `/media/videos/${id}`;
}

const page = async (background: string, content: ReturnType<typeof html>) =>
  new Response(
    String(
      await html`<!doctype html>
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <style>
          body {
            margin: 0;
            height: 100vh;
            background: ${background};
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
const rotateOnDrag = `function () {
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
