import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TextLink, useForm, VelmoraText, VelmoraTextInput } from '#/components';
import type { ReviewableOrder } from '#/core/orders';

import type { ReviewableItem } from './pendingReviews';
import { ReviewForm } from './ReviewForm';
import { ReviewPhotos } from './ReviewPhotos';
import { StarRatingInput } from './StarRatingInput';
import { findUnreviewedSkus, type Review, sendReviews } from './sendReviews';
import { useReviewTexts } from './texts';
import { useThankYouMessage } from './useThankYouMessage';

interface ProductReviewFormProps {
  orderNumber: ReviewableOrder['OrderNumber'];
  /** What the review is of. */
  items: ReviewableItem[];
  /** One product has a title and photos of its own. */
  isSingleProduct: boolean;
  onSwitch: () => void;
  /** Told at once of what has arrived: it is not sent again when the rest has failed. */
  onReviewed: (skus: string[]) => void;
  onComplete: (skus: string[]) => void;
  /** Shows the goods. */
  children: ReactNode;
}

const nothing: Review = { rating: 0, title: '', review: '', photos: [] };

const MOST_LETTERS = 250;

/** Stars and words for one product or several. */
export function ProductReviewForm(props: ProductReviewFormProps) {
  const { orderNumber, items, isSingleProduct, onSwitch, onReviewed, onComplete, children } = props;
  const texts = useReviewTexts();
  const [isSent, thank] = useThankYouMessage('product_review');
  const [hasFailed, setFailed] = useState(false);

  const { values, change, field, isBusy, submit } = useForm(
    nothing,
    ({ rating }) => [
      { name: 'rating', requiredMessage: texts.pleaseRateTheProduct },
      ...(isSingleProduct
        ? [{ name: 'title' as const, requiredMessage: texts.pleaseEnterATitle }]
        : []),
      {
        name: 'review',
        requiredMessage: rating < 3 ? texts.pleaseWriteAReview : undefined,
        isValid: ({ review }) => review.length <= MOST_LETTERS,
        invalidMessage: texts.maxLabel,
      },
    ],
    {
      onSubmit: async (review) => {
        const skus = [...new Set(items.map(({ sku }) => sku))];
        const missing = hasFailed ? await findUnreviewedSkus(skus, orderNumber) : skus;
        const failed = await sendReviews(missing, orderNumber, review);
        const arrived = skus.filter((sku) => !failed.includes(sku));
        onReviewed(arrived);
        setFailed(failed.length > 0);
        if (failed.length > 0) return;
        await thank();
        onComplete(arrived);
      },
    },
  );

  const question = isSingleProduct ? texts.howWasYourExperience : texts.howWastheOverallexperience;
  return (
    <ReviewForm
      title={isSingleProduct ? texts.rateThisProduct : texts.productExperience}
      isBusy={isBusy}
      isSubmitted={isSent}
      onSubmit={submit}
      footer={<ModeSwitch isSingleProduct={isSingleProduct} onPress={onSwitch} />}
    >
      {children}
      <VelmoraText variant="T14" mediumText center>
        {question}
      </VelmoraText>
      <StarRatingInput
        label={question}
        rating={values.rating}
        // Whether words are needed depends on the stars.
        onChange={(rating) => change({ rating, review: values.review })}
        errorMessage={field('rating').errorMessage}
      />
      <View style={styles.words}>
        <VelmoraText variant="T14" mediumText>
          {texts.writeProductFeedback}
        </VelmoraText>
        {isSingleProduct && (
          <VelmoraTextInput
            {...field('title')}
            autoCapitalize="none"
            placeholder={texts.titleLabel}
          />
        )}
        <VelmoraTextInput
          {...field('review')}
          multiline
          submitBehavior="newline"
          placeholder={texts.writeYourFeedbackHere}
          inputStyle={styles.review}
        />
        {!field('review').errorMessage && <VelmoraText variant="T11">{texts.maxLabel}</VelmoraText>}
      </View>
      {isSingleProduct && (
        <ReviewPhotos photos={values.photos} onChange={(photos) => change({ photos })} />
      )}
    </ReviewForm>
  );
}

function ModeSwitch({
  isSingleProduct,
  onPress,
}: {
  isSingleProduct: boolean;
  onPress: () => void;
}) {
  const texts = useReviewTexts();
  const question = isSingleProduct ? texts.bulkProductQuestion : texts.individualProductQuestion;
  return (
    <View style={styles.mode}>
      <VelmoraText variant="T12">{question}</VelmoraText>
      <TextLink
        label={texts.clickHere}
        accessibilityLabel={`${question} ${texts.clickHere}`}
        onPress={onPress}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  words: { gap: 8 },
  review: { height: 100, paddingVertical: 10, textAlignVertical: 'top' },
  mode: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 4 },
});
