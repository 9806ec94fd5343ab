import { spinVideoPathOf } from '../../data/videos';
import type { CatalogueProduct } from '../../data/products';
import { reviews as written } from '../../data/reviews';
import { newId } from '../customers';
import { DAY } from '../days';
import { defineState } from '../state';
import type { Shop } from '../state';

export interface Review {
  id: string;
  /** All colours and sizes of a design share their reviews. */
  design: number;
  sku: string;
  orderId?: string;
  rating: number;
  title: string;
  text: string;
  wentWrong: string[];
  by: string;
  date: string;
  photos: File[];
  /** Pictures and films of the shop's own, for the reviews that it opens with. */
  media?: string[];
}

const added = defineState(() => new Map<string, Review>());

export const findReview = (shop: Shop, id: string) => added(shop).get(id);

export function addReview(shop: Shop, review: Omit<Review, 'id' | 'date'>): Review {
  const kept = { ...review, id: newId(), date: shop.now().toISOString() };
  added(shop).set(kept.id, kept);
  return kept;
}

/** The newest first. */
export function reviewsOf(shop: Shop, product: CatalogueProduct): Review[] {
  const { design } = product;
  const own = [...added(shop).values()].filter((review) => review.design === design.no);
  return [...own.toReversed(), ...seededFor(shop, product)];
}

function seededFor(
  shop: Shop,
  { sku, design: { no: design }, kind, finish, images }: CatalogueProduct,
): Review[] {
  const count = design % 10 === 9 ? 0 : 4 + (design % 7);
  const film = spinVideoPathOf(kind, finish);
  return Array.from({ length: count }, (_, nth) => {
    const [rating, name, title, text] = written[(design + nth) % written.length]!;
    const daysAgo = 6 + nth * 17 + (design % 10);
    return {
      id: `${design}-${nth}`,
      design,
      sku,
      rating,
      title,
      text,
      wentWrong: [],
      by: name,
      date: new Date(shop.now().getTime() - daysAgo * DAY).toISOString(),
      photos: [],
      media: nth === 0 ? [...images.slice(1, 3), ...(film ? [`${film}.mp4`] : [])] : [],
    };
  });
}

export function summarise(reviews: Review[]) {
  const total = reviews.reduce((sum, { rating }) => sum + rating, 0);
  const share = (stars: number) => {
    const count = reviews.filter(({ rating }) => Math.round(rating) === stars).length;
    return { count, percent: reviews.length ? Math.round((count / reviews.length) * 100) : 0 };
  };
  return {
    totalReviews: reviews.length,
    ratingAverage: reviews.length ? Math.round((total / reviews.length) * 10) / 10 : 0,
    star5: share(5),
    star4: share(4),
    star3: share(3),
    star2: share(2),
    star1: share(1),
  };
}
