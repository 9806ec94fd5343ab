import { StyleSheet, View } from 'react-native';

import { palette, StarRating, useLanguage, VelmoraText } from '#/components';
import { REVIEW_DETAILS } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { isolateBidi, isolateLtr, formatReviewDate } from '#/core/format';
import type { ProductReview } from '#/core/records/catalogue';
import { useTexts } from '#/core/settings';

const defaults = { individualname: '{name} (Verified Buyer)' };

export function IndividualReview({ review }: { review: ProductReview }) {
  const { individualname } = useTexts(SCREEN_NAME_PDP, REVIEW_DETAILS, defaults);
  const language = useLanguage();
  const { rating, title, review: text, reviewDate, reviewBy } = review;
  return (
    <View style={styles.review}>
      <View style={styles.top}>
        <VelmoraText variant="T14" mediumText flex style={language === 'en' && styles.englishLine}>
          {individualname.replace('{name}', () => isolateBidi(reviewBy?.name ?? ''))}
        </VelmoraText>
        <VelmoraText variant="T12" color={palette.grey_7}>
          {isolateLtr(formatReviewDate(reviewDate))}
        </VelmoraText>
      </View>
      <View style={styles.line}>
        <StarRating rating={rating ?? 0} size={15} />
        <VelmoraText variant="T12">{rating}</VelmoraText>
      </View>
      {title ? (
        <VelmoraText variant="T14" mediumText>
          {isolateBidi(title)}
        </VelmoraText>
      ) : null}
      {text ? <VelmoraText variant="T13">{isolateBidi(text)}</VelmoraText> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  review: {
    gap: 6,
    marginHorizontal: 10,
    marginBottom: 10,
    padding: 12,
    borderWidth: 1,
    borderColor: palette.grey_12,
    borderRadius: 4,
  },
  top: { flexDirection: 'row', alignItems: 'baseline', gap: 10 },
  // Left-to-right even if the line starts with an Arabic name.
  englishLine: { writingDirection: 'ltr' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 5 },
});
