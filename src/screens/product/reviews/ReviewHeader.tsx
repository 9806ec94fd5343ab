import { StyleSheet, View } from 'react-native';

import { palette, StarRating, TextLink, VelmoraText } from '#/components';
import { REVIEW_DETAILS, REVIEW_HEADER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { pluralize } from '#/core/format';
import { useTexts } from '#/core/settings';

import { useProductPage } from '../page';

const defaults = { reviewsLabel: 'Review(s)' };

/** The rating in one line, with a link to the reviews. */
export function ReviewHeader() {
  const { reviewsLabel } = useTexts(SCREEN_NAME_PDP, REVIEW_HEADER, defaults);
  const { product, scrollToSection } = useProductPage();
  const { ratingAverage, totalReviews } = product.ratingReview ?? {};
  return (
    <View style={styles.row}>
      <StarRating rating={ratingAverage ?? 0} size={16} />
      <VelmoraText variant="T13" mediumText color={palette.black_6}>
        {ratingAverage}
      </VelmoraText>
      {totalReviews ? (
        <TextLink
          label={pluralize(totalReviews, reviewsLabel)}
          variant="T13"
          onPress={() => scrollToSection(REVIEW_DETAILS)}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 10, paddingTop: 8 },
});
