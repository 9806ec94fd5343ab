/*
 * Serves a single review photo by review ID and position, counted from 0, with its own media type.
 * An unknown review or position results in a 404.
 */
import { restService } from '../../frame/rest';
import { findReview } from '../../shop/catalogue/reviews';

/** The pictures that shoppers sent with their reviews. */
export const reviewPhotosService = restService('reviewPhotos', '/media/reviews', {
  'GET /:review/:nth'({ shop, params }) {
    const photo = findReview(shop, params.review ?? '')?.photos[Number(params.nth)];
    return photo
      ? new Response(photo, { headers: { 'content-type': photo.type } })
      : new Response('Not found', { status: 404 });
  },
});
