import { StyleSheet, View } from 'react-native';

import { palette, Stars, useLanguage, VelmoraText } from '#/components';
import { REVIEW_DETAILS } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { inOwnDirection, leftToRight, reviewDay } from '#/core/format';
import type { ProductReview } from '#/core/records/catalogue';
import { useTexts } from '#/core/settings';

import { useProductPage } from '../page';

const defaults = {
  header: 'Ratings & Reviews',
  subHeader: 'Our Community Guidelines help customers write honest reviews',
  reviewlabel: 'review(s)',
  individualname: '{name} (Verified Buyer)',
};

/** What shoppers say about the product. */
export function ReviewDetails() {
  const texts = useTexts(SCREEN_NAME_PDP, REVIEW_DETAILS, defaults);
  const { ratingAverage, totalReviews, reviews } = useProductPage().product.ratingReview ?? {};
  return (
    <View style={styles.section}>
      <View style={styles.summary}>
        <VelmoraText variant="T18" bold center accessibilityRole="header">
          {texts.header}
        </VelmoraText>
        <VelmoraText variant="T13" center>
          {texts.subHeader}
        </VelmoraText>
        <View style={styles.rating}>
          <Stars rating={ratingAverage ?? 0} size={24} />
          <VelmoraText variant="T14" mediumText color={palette.black_6}>
            {ratingAverage}
          </VelmoraText>
          <VelmoraText variant="T13">
            {totalReviews} {texts.reviewlabel}
          </VelmoraText>
        </View>
      </View>
      {reviews?.map((review) => (
        <IndividualReview key={review._id} review={review} nameTemplate={texts.individualname} />
      ))}
    </View>
  );
}

interface IndividualReviewProps {
  review: ProductReview;
  nameTemplate: string;
}

function IndividualReview({ review, nameTemplate }: IndividualReviewProps) {
  const language = useLanguage();
  const { rating, title, review: words, reviewDate, reviewBy } = review;
  return (
    <View style={styles.review}>
      <View style={styles.top}>
        <VelmoraText variant="T14" mediumText flex style={language === 'en' && styles.englishLine}>
          {nameTemplate.replace('{name}', () => inOwnDirection(reviewBy?.name ?? ''))}
        </VelmoraText>
        <VelmoraText variant="T12" color={palette.grey_7}>
          {leftToRight(reviewDay(reviewDate))}
        </VelmoraText>
      </View>
      <View style={styles.line}>
        <Stars rating={rating ?? 0} size={15} />
        <VelmoraText variant="T12">{rating}</VelmoraText>
      </View>
      {title ? (
        <VelmoraText variant="T14" mediumText>
          {title}
        </VelmoraText>
      ) : null}
      {words ? <VelmoraText variant="T13">{words}</VelmoraText> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10, padding: 10 },
  summary: { gap: 6, padding: 14, borderRadius: 8, backgroundColor: palette.grey_10 },
  rating: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  review: { gap: 6, padding: 12, borderWidth: 1, borderColor: palette.grey_12, borderRadius: 4 },
  top: { flexDirection: 'row', alignItems: 'baseline', gap: 10 },
  // Also where it begins with an Arabic name.
  englishLine: { writingDirection: 'ltr' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 5 },
});
