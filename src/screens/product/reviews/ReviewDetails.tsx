import { StyleSheet, View } from 'react-native';

import { palette, StarRating, VelmoraText } from '#/components';
import { REVIEW_DETAILS } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { pluralize } from '#/core/format';
import { useTexts } from '#/core/settings';

import { useProductPage } from '../page';

const defaults = {
  header: 'Ratings & Reviews',
  subHeader: 'Our Community Guidelines help customers write honest reviews',
  reviewlabel: 'review(s)',
};

/** The average rating. The page shows the reviews below as separate list items. */
export function ReviewDetails() {
  const texts = useTexts(SCREEN_NAME_PDP, REVIEW_DETAILS, defaults);
  const { ratingAverage, totalReviews } = useProductPage().product.ratingReview ?? {};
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
          <StarRating rating={ratingAverage ?? 0} size={24} />
          <VelmoraText variant="T14" mediumText color={palette.black_6}>
            {ratingAverage}
          </VelmoraText>
          {totalReviews ? (
            <VelmoraText variant="T13">{pluralize(totalReviews, texts.reviewlabel)}</VelmoraText>
          ) : null}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { padding: 10 },
  summary: { gap: 6, padding: 14, borderRadius: 8, backgroundColor: palette.grey_10 },
  rating: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
});
