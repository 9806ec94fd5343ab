import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useForm, VelmoraText } from '#/components';
import { formatDate, isolateLtr } from '#/core/format';
import type { ReviewableOrder } from '#/core/orders';
import { errorToast } from '#/core/report';
import { store, useAppSelector } from '#/core/store';
import { getSignedInCustomer } from '#/services/customer';
import { createDeliveryReview } from '#/services/orders';

import { type ReviewableShipment, getShipmentsToRate } from './pendingReviews';
import { ProductThumbnails } from './ProductThumbnails';
import { ReasonSelect } from './ReasonSelect';
import { useDeliveryReviewReasons } from './reasons';
import { ReviewForm } from './ReviewForm';
import { StarRatingInput } from './StarRatingInput';
import { useReviewTexts } from './texts';
import { useThankYouMessage } from './useThankYouMessage';

interface DeliveryReviewProps {
  order: ReviewableOrder;
  onComplete: () => void;
}

/** Rates the delivery of each shipment in turn. */
export function DeliveryReview({ order, onComplete }: DeliveryReviewProps) {
  const shipments = getShipmentsToRate(order);
  const [index, setIndex] = useState(0);
  const shipment = shipments[index];
  const showNext = () => (index + 1 < shipments.length ? setIndex(index + 1) : onComplete());
  return shipment && <ShipmentRating key={index} shipment={shipment} onSubmitted={showNext} />;
}

interface ShipmentRatingProps {
  shipment: ReviewableShipment;
  onSubmitted: () => void;
}

function ShipmentRating({ shipment, onSubmitted }: ShipmentRatingProps) {
  const texts = useReviewTexts();
  const reasons = useDeliveryReviewReasons();
  const [isSent, showThanks] = useThankYouMessage('delivery_review');
  const { values, change, field, isBusy, submit } = useForm(
    { rating: 0, reasons: [] as string[] },
    [
      { name: 'rating', requiredMessage: texts.pleaseRateTheDelivery },
      { name: 'reasons', requiredMessage: texts.pleaseChooseOneoption },
    ],
    {
      onSubmit: async (rating) => {
        const { success, error } = await createDeliveryReview(await createRating(shipment, rating));
        if (!success) return errorToast(error.message);
        await showThanks();
        onSubmitted();
      },
    },
  );
  const { question, options = [] } = reasons[values.rating] ?? {};

  /** Removes selected reasons that don’t apply to the new rating. */
  function rate(rating: number) {
    const availableReasons = reasons[rating]?.options ?? [];
    change({
      rating,
      reasons: values.reasons.filter((reason) => availableReasons.includes(reason)),
    });
  }
  return (
    <ReviewForm
      title={texts.rateYourExperiance}
      isBusy={isBusy}
      isSubmitted={isSent}
      onSubmit={submit}
    >
      <ShipmentInfo shipment={shipment} />
      <ProductThumbnails items={shipment.items ?? []} />
      <VelmoraText variant="T14" mediumText center>
        {texts.howWasYourOverallDeliveryExperience}
      </VelmoraText>
      <StarRatingInput
        label={texts.howWasYourOverallDeliveryExperience}
        rating={values.rating}
        onChange={rate}
        errorMessage={field('rating').errorMessage}
      />
      {question && (
        <ReasonSelect
          question={question}
          options={options}
          selected={values.reasons}
          onChange={(selected) => change({ reasons: selected })}
          errorMessage={field('reasons').errorMessage}
        />
      )}
    </ReviewForm>
  );
}

function ShipmentInfo({ shipment: { shipmentNo, deliveryDt } }: { shipment: ReviewableShipment }) {
  const texts = useReviewTexts();
  const language = useAppSelector((state) => state.auth.language);
  return (
    <View style={styles.shipment}>
      <VelmoraText variant="T13" center>
        {texts.weValueYourFeedback}
      </VelmoraText>
      <VelmoraText variant="T12" center>
        {`${texts.yourShipmentIdLabel} `}
        <VelmoraText variant="T12" mediumText>
          {isolateLtr(shipmentNo)}
        </VelmoraText>
      </VelmoraText>
      {deliveryDt ? (
        <VelmoraText variant="T12" center>
          {`${texts.deliveredOn} ${formatDate(deliveryDt, 'll', language)}`}
        </VelmoraText>
      ) : null}
    </View>
  );
}

async function createRating(
  { referenceNo, shipmentNo, createdAt, deliveryDt }: ReviewableShipment,
  { rating, reasons }: { rating: number; reasons: string[] },
) {
  const customer = await getSignedInCustomer();
  return {
    reference_no: referenceNo,
    customer_id: customer?._id ?? '',
    email: customer?.email ?? '',
    order_created_at: createdAt,
    delivered_at: deliveryDt,
    rating: String(rating),
    review: reasons.join(','),
    country: store.getState().auth.country,
    source: 'mobileApp' as const,
    shipment_reference: shipmentNo,
  };
}

const styles = StyleSheet.create({ shipment: { gap: 4 } });
