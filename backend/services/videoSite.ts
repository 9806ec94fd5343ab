import { turningPieces } from '../data/films';
import { html, page } from '../frame/page';
import { restService } from '../frame/rest';
import { Refusal } from '../shop/state';

/** The site that plays the films of products, by id. */
export const videoSiteService = restService('videoSite', '/embed', {
  'GET /:id'({ params }) {
    const piece = turningPieces.find((each) => each.join('-') === params.id);
    if (!piece) throw new Refusal('This video is not available', 404);
    const film = `/media/videos/${piece.join('-')}`;
    return page(
      { title: piece.join(' '), isBare: true },
      html`<video src="${film}.mp4" poster="${film}.jpg" controls loop playsinline></video>`,
    );
  },
});
