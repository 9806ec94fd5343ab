import { turningPieces } from '../data/films';
import { html } from '../frame/page';
import { restService } from '../frame/rest';
import { Refusal } from '../shop/state';

/** The site that plays the films of products, by id: a page of nothing but its player. */
export const videoSiteService = restService('videoSite', '/embed', {
  async 'GET /:id'({ params }) {
    const piece = turningPieces.find((each) => each.join('-') === params.id);
    if (!piece) throw new Refusal('This video is not available', 404);
    const film = `/media/videos/${piece.join('-')}`;
    const player = html`<!doctype html>
      <meta name="viewport" content="width=device-width, initial-scale=1" />
      <title>${piece.join(' ')}</title>
      <body style="margin: 0; height: 100vh; background: #000">
        <video
          src="${film}.mp4"
          poster="${film}.jpg"
          controls
          loop
          playsinline
          style="width: 100%; height: 100%"
        ></video>
      </body>`;
    return new Response(String(await player), {
      headers: { 'content-type': 'text/html; charset=utf-8' },
    });
  },
});
