import { restService } from '../../frame/rest';
import { findReview } from '../../shop/catalogue/reviews';
import { answerPhoto } from '../photos';

/** The pictures that shoppers sent with their reviews. */
export const reviewPhotosService = restService('reviewPhotos', '/media/reviews', {
  'GET /:review/:nth': ({ shop, params }) =>
    answerPhoto(findReview(shop, params.review ?? '')?.photos[Number(params.nth)]),
});
