/*
 * Serves one photo by its review's ID and its position from 0, matching the URLs toReview builds.
 */
import { restService } from '../../http/rest';
import { findReview } from '../../shop/catalogue/reviews';
import { photoResponse } from '../photos';

export const reviewPhotosService = restService('reviewPhotos', '/media/reviews', {
  'GET /:review/:nth': ({ shop, params }) =>
    photoResponse(findReview(shop, params.review ?? '')?.photos[Number(params.nth)]),
});
