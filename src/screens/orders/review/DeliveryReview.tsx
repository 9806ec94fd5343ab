import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useForm, VelmoraText } from '#/components';
import { formatDate, leftToRight } from '#/core/format';
import type { ReviewableOrder } from '#/core/orders';
import { errorToast } from '#/core/report';
import { store, useAppSelector } from '#/core/store';
import { knownCustomer } from '#/services/customer';
import { createDeliveryReview, getOrderListForReview } from '#/services/orders';
import { wasDone } from '#/services/wasDone';

import { type ReviewableShipment, shipmentsToRate } from './awaited';
import { GoodsCircles } from './GoodsCircles';
import { ReasonChoice } from './ReasonChoice';
import { useReasons } from './reasons';
import { ReviewForm } from './ReviewForm';
import { StarChoice } from './StarChoice';
import { useReviewTexts } from './texts';
import { useThanks } from './useThanks';

interface DeliveryReviewProps {
  order: ReviewableOrder;
  onDone: () => void;
}

/** Asks how the delivery went, one shipment after the other. */
export function DeliveryReview({ order, onDone }: DeliveryReviewProps) {
  const shipments = shipmentsToRate(order);
  const [place, setPlace] = useState(0);
  const shipment = shipments[place];
  const goOn = () => (place + 1 < shipments.length ? setPlace(place + 1) : onDone());
  return shipment && <ShipmentRating key={place} shipment={shipment} onRated={goOn} />;
}

interface ShipmentRatingProps {
  shipment: ReviewableShipment;
  onRated: () => void;
}

function ShipmentRating({ shipment, onRated }: ShipmentRatingProps) {
  const texts = useReviewTexts();
  const reasons = useReasons();
  const [isSent, thank] = useThanks('delivery_review');
  const { values, change, field, isBusy, submit } = useForm(
    { rating: 0, reasons: [] as string[] },
    [
      { name: 'rating', empty: texts.pleaseRateTheDelivery },
      { name: 'reasons', empty: texts.pleaseChooseOneoption },
    ],
    {
      onSubmit: async (rated) => {
        const result = await createDeliveryReview(await ratingOf(shipment, rated));
        if (!(await wasDone(result, () => isRated(shipment)))) {
          return errorToast(result.error?.message);
        }
        await thank();
        onRated();
      },
    },
  );
  const { question, options = [] } = reasons[values.rating] ?? {};

  /** The other stars may offer other reasons. */
  function rate(rating: number) {
    const offered = reasons[rating]?.options ?? [];
    change({ rating, reasons: values.reasons.filter((reason) => offered.includes(reason)) });
  }
  return (
    <ReviewForm title={texts.rateYourExperiance} isBusy={isBusy} isSent={isSent} onSubmit={submit}>
      <Arrived shipment={shipment} />
      <GoodsCircles goods={shipment.items ?? []} />
      <VelmoraText variant="T14" mediumText center>
        {texts.howWasYourOverallDeliveryExperience}
      </VelmoraText>
      <StarChoice
        label={texts.howWasYourOverallDeliveryExperience}
        rating={values.rating}
        onChange={rate}
        errorMessage={field('rating').errorMessage}
      />
      {question && (
        <ReasonChoice
          question={question}
          options={options}
          chosen={values.reasons}
          onChange={(chosen) => change({ reasons: chosen })}
          errorMessage={field('reasons').errorMessage}
        />
      )}
    </ReviewForm>
  );
}

/** What came, and when. */
function Arrived({ shipment: { shipmentNo, deliveryDt } }: { shipment: ReviewableShipment }) {
  const texts = useReviewTexts();
  const language = useAppSelector((state) => state.auth.language);
  return (
    <View style={styles.arrived}>
      <VelmoraText variant="T13" center>
        {texts.weValueYourFeedback}
      </VelmoraText>
      <VelmoraText variant="T12" center>
        {`${texts.yourShipmentIdLabel} `}
        <VelmoraText variant="T12" mediumText>
          {leftToRight(shipmentNo)}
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

async function isRated({ referenceNo, shipmentNo }: ReviewableShipment) {
  const { country } = store.getState().auth;
  const { data } = await getOrderListForReview({ country, orderNo: referenceNo });
  const shipments = data?.flatMap(({ shipmentList }) => shipmentList ?? []) ?? [];
  return shipments.some((each) => each.shipmentNo === shipmentNo && each.is_delivery_reviewed);
}

async function ratingOf(
  { referenceNo, shipmentNo, createdAt, deliveryDt }: ReviewableShipment,
  { rating, reasons }: { rating: number; reasons: string[] },
) {
  const customer = await knownCustomer();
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

const styles = StyleSheet.create({ arrived: { gap: 4 } });
