/*
 * Serves a bare HTML page with one full-height video player, for embedding in another page. The id
 * in the address selects both the video and its poster image.
 */
import { html } from 'hono/html';

import { restService } from '../http/rest';

/** The video host that’s embedded in product pages. */
export const videoSiteService = restService('videoSite', '/embed', {
  'GET /:id': async ({ params, query }) => {
    // No extension yet: id "sofa" gives /media/videos/sofa, to which the page adds .mp4 and .jpg.
    const file = `/media/videos/${params.id}`;
    // The html tag escapes the inserted values. Any non-empty autoplay value counts, even "0";
    // autoplay comes with muted because browsers commonly block autoplay with sound.
    const page = await html`<!doctype html>
      <meta name="viewport" content="width=device-width, initial-scale=1" />
      <body style="margin: 0; background: #000">
        <video
          src="${file}.mp4"
          poster="${file}.jpg"
          style="width: 100%; height: 100vh"
          ${query.autoplay ? 'autoplay muted' : 'controls'}
          loop
          playsinline
        ></video>
      </body>`;
    return new Response(String(page), { headers: { 'content-type': 'text/html; charset=utf-8' } });
  },
});
