import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { TextLink, useForm, VelmoraText, VelmoraTextInput } from '#/components';
import type { ReviewableOrder } from '#/core/orders';

import type { ReviewableItem } from './pendingReviews';
import { ReviewForm } from './ReviewForm';
import { ReviewPhotos } from './ReviewPhotos';
import { StarRatingInput } from './StarRatingInput';
import { type Review, sendReviews } from './sendReviews';
import { useReviewTexts } from './texts';
import { useThankYouMessage } from './useThankYouMessage';

interface ProductReviewFormProps {
  orderNumber: ReviewableOrder['OrderNumber'];
  items: ReviewableItem[];
  /** Reviews of a single product also have a title and photos. */
  isSingleProduct: boolean;
  onSwitch: () => void;
  /**
   * Called with the submitted SKUs, also if others have failed, so that a retry only sends the
   * rest.
   */
  onReviewed: (skus: string[]) => void;
  onComplete: (skus: string[]) => void;
  /** The reviewed products. */
  children: ReactNode;
}

const emptyReview: Review = { rating: 0, title: '', review: '', photos: [] };

const MAX_LENGTH = 250;

/** The rating and feedback for one or several products. */
export function ProductReviewForm(props: ProductReviewFormProps) {
  const { orderNumber, items, isSingleProduct, onSwitch, onReviewed, onComplete, children } = props;
  const texts = useReviewTexts();
  const [isSent, showThanks] = useThankYouMessage('product_review');

  const { values, change, field, isBusy, submit } = useForm(
    emptyReview,
    ({ rating }) => [
      { name: 'rating', requiredMessage: texts.pleaseRateTheProduct },
      ...(isSingleProduct
        ? [{ name: 'title' as const, requiredMessage: texts.pleaseEnterATitle }]
        : []),
      {
        name: 'review',
        requiredMessage: rating < 3 ? texts.pleaseWriteAReview : undefined,
        isValid: ({ review }) => review.length <= MAX_LENGTH,
        invalidMessage: texts.maxLabel,
      },
    ],
    {
      onSubmit: async (review) => {
        const skus = [...new Set(items.map(({ sku }) => sku))];
        const failedSkus = await sendReviews(skus, orderNumber, review);
        const submittedSkus = skus.filter((sku) => !failedSkus.includes(sku));
        onReviewed(submittedSkus);
        if (failedSkus.length > 0) return;
        await showThanks();
        onComplete(submittedSkus);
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
        // Revalidate the review, which is only required for low ratings.
        onChange={(rating) => change({ rating, review: values.review })}
        errorMessage={field('rating').errorMessage}
      />
      <View style={styles.feedback}>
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
  feedback: { gap: 8 },
  review: { height: 100, paddingVertical: 10 },
  mode: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 4 },
});
