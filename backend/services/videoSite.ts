import { raw } from 'hono/html';

import { html } from '../http/page';
import { restService } from '../http/rest';

/** The video host that’s embedded in product pages. */
export const videoSiteService = restService('videoSite', '/embed', {
  'GET /:id': ({ params }) => {
    const videoPath = `/media/videos/${params.id}`;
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

  /** Rotates the product automatically until it’s dragged. */
  'GET /:id/around': ({ params }) => {
    const videoPath = `/media/videos/${params.id}`;
    return page(
      '#f2f1ed',
      html`<style>
          /* The video’s own background varies a little, so its edges are blended with the page. */
          video {
            position: absolute;
            inset: 0;
            width: min(100vw, 100vh);
            height: min(100vw, 100vh);
            margin: auto;
            mask:
              linear-gradient(90deg, #0000, #000 8%, #000 92%, #0000) intersect,
              linear-gradient(#0000, #000 8%, #000 92%, #0000);
          }
        </style>
        <video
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

/** Runs in the browser. Dragging across the full width is one rotation. */
const rotateOnDrag = `function () {
  const video = document.querySelector('video');
  let start;
  addEventListener('pointerdown', (event) => {
    video.pause();
    start = { x: event.clientX, time: video.currentTime };
  });
  addEventListener('pointermove', (event) => {
    if (!start) return;
    const offset = ((start.x - event.clientX) / innerWidth) * video.duration;
    video.currentTime = (((start.time + offset) % video.duration) + video.duration) % video.duration;
  });
  for (const end of ['pointerup', 'pointercancel']) addEventListener(end, () => (start = undefined));
}`;
