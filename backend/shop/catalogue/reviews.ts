/*
 * Combines reviews submitted by customers with sample reviews that are generated anew on each
 * call. reviewsOf joins the two for a product, and summarise condenses such a list to an average
 * and shares per star. Only submitted reviews are stored, so findReview doesn't find samples by
 * their ID.
 */
import { spinVideoPathOf } from '../../data/videos';
import type { CatalogueProduct } from '../../data/products';
import { reviews as written } from '../../data/reviews';
import { newId } from '../customers';
import { DAY } from '../days';
import { defineState } from '../state';
import type { Shop } from '../state';

export interface Review {
  id: string;
  /** The design number: all colours and sizes share their reviews. */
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
  /** Paths of images and videos in the sample reviews. */
  media?: string[];
}

const submittedReviews = defineState(() => new Map<string, Review>());

export const findReview = (shop: Shop, id: string) => submittedReviews(shop).get(id);

/**
 * The ID and date are set here, after the spread, so a caller can't override them.
 */
export function addReview(shop: Shop, review: Omit<Review, 'id' | 'date'>): Review {
  const saved = { ...review, id: newId(), date: shop.now().toISOString() };
  submittedReviews(shop).set(saved.id, saved);
  return saved;
}

/** Newest first. */
export function reviewsOf(shop: Shop, product: CatalogueProduct): Review[] {
  const { design } = product;
  const submitted = [...submittedReviews(shop).values()].filter(
    (review) => review.design === design.no,
  );
  // A Map keeps the order of insertion, so reversing it puts the latest submission first.
  return [...submitted.toReversed(), ...sampleReviewsOf(shop, product)];
}

function sampleReviewsOf(
  shop: Shop,
  { sku, design: { no: design }, kind, finish, images }: CatalogueProduct,
): Review[] {
  // Derived from the design number, so a design has the same samples each time. Design 123 gets 4
  // + 4 = 8 reviews, the first 9 days old and the next 26; design 129 gets none.
  const count = design % 10 === 9 ? 0 : 4 + (design % 7);
  const video = spinVideoPathOf(kind, finish);
  return Array.from({ length: count }, (_, index) => {
    // Starts at a different text for neighbouring designs and wraps around at the end of the list.
    const [rating, name, title, text] = written[(design + index) % written.length]!;
    const daysAgo = 6 + index * 17 + (design % 10);
    return {
      id: `${design}-${index}`,
      design,
      sku,
      rating,
      title,
      text,
      wentWrong: [],
      by: name,
      date: new Date(shop.now().getTime() - daysAgo * DAY).toISOString(),
      photos: [],
      media: index === 0 ? [...images.slice(1, 3), ...(video ? [`${video}.mp4`] : [])] : [],
    };
  });
}

export function summarise(reviews: Review[]) {
  const total = reviews.reduce((sum, { rating }) => sum + rating, 0);
  const share = (stars: number) => {
    // Half stars round up, so 4.5 counts as five stars. Each share is rounded by itself, and three
    // equal shares of 33 add up to 99.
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
