import { StyleSheet, View } from 'react-native';

import {
  ChoiceChip,
  ProductImageView,
  Icon,
  type IconName,
  LoadingOverlay,
  MainButton,
  palette,
  Seperator,
  TransparantButton,
  useAccessibilityAnnouncement,
  VelmoraBottomSheet,
  VelmoraText,
} from '#/components';
import { formatDate, isolateLtr, formatLongDate } from '#/core/format';
import { formatTimeSlot } from '#/core/orders';
import type { ShipmentRecord } from '#/core/records/orders';
import { useAppSelector } from '#/core/store';
import { HorizontalScrollView } from '#/platform/list';
import { useCloseSheet } from '#/platform/sheet';

import { DayTile } from './DayTile';
import { useRescheduleTexts } from './texts';
import { useReschedule } from './useReschedule';

interface RescheduleSheetProps {
  shipment: ShipmentRecord;
  baseDate: string;
  /** Available days. The sheet is open while they’re set. */
  days?: string[];
  onClose: () => void;
}

export function RescheduleSheet({ days, onClose, ...params }: RescheduleSheetProps) {
  const { shipmentDetails } = useRescheduleTexts();
  return (
    <VelmoraBottomSheet
      visible={!!days}
      header={shipmentDetails}
      heigtPercentage={0.95}
      closeOnPressBack
      onCloseHandler={onClose}
    >
      <Reschedule {...params} days={days ?? []} />
    </VelmoraBottomSheet>
  );
}

/** Mounted with the sheet, so the selection is reset when it closes. */
function Reschedule({
  shipment,
  baseDate,
  days,
}: Omit<RescheduleSheetProps, 'onClose'> & { days: string[] }) {
  const texts = useRescheduleTexts();
  const language = useAppSelector((state) => state.auth.language);
  const close = useCloseSheet();
  const reschedule = useReschedule({ shipment, baseDate, onSuccess: close });
  const { day, slots, slot, isLoading, isSubmitting } = reschedule;
  const canSubmit = !!day && !!slot;
  const hasNoSlots = !!day && !isLoading && slots.length === 0;
  useAccessibilityAnnouncement(hasNoSlots ? texts.slotErrorMsg : undefined);
  return (
    <View style={styles.content}>
      <CurrentDelivery shipment={shipment} />
      <Seperator />
      <Heading
        icon="calendar"
        title={texts.chooseDeliveryDate}
        text={texts.pleaseSelectAConvenientDeliveryDay}
      />
      <View
        accessibilityRole="radiogroup"
        accessibilityLabel={texts.chooseDeliveryDate}
        style={styles.options}
      >
        {shipment.deliveryDate && <DayTile day={shipment.deliveryDate} isCurrent />}
        {days.map((each) => (
          <DayTile
            key={each}
            day={each}
            isSelected={each === day}
            onPress={() => reschedule.selectDay(each)}
          />
        ))}
        {isLoading && <LoadingOverlay />}
      </View>
      {slots.length > 0 && (
        <Heading
          icon="clock"
          title={texts.pickAConvenientTime}
          text={texts.pleaseSelectAConvenientDeliveryTime}
        />
      )}
      {hasNoSlots && (
        <VelmoraText variant="T13" center color={palette.red_2}>
          {texts.slotErrorMsg}
        </VelmoraText>
      )}
      <View
        accessibilityRole="radiogroup"
        accessibilityLabel={texts.pickAConvenientTime}
        style={styles.options}
      >
        {slots.map((each) => (
          <ChoiceChip
            key={each.start}
            label={formatTimeSlot(`${each.start}-${each.end}`)}
            isSelected={each === slot}
            onPress={() => reschedule.selectSlot(each)}
          />
        ))}
      </View>
      {canSubmit && (
        <View style={styles.heading}>
          <Icon name="delivery" size={20} color={palette.green_3} />
          <VelmoraText variant="T13" mediumText flex color={palette.green_3}>
            {`${texts.getItBy} : ${formatDate(day, 'll', language)} ${texts.between} ${formatTimeSlot(`${slot.start}-${slot.end}`)}`}
          </VelmoraText>
        </View>
      )}
      <Seperator />
      <View style={styles.buttons}>
        <TransparantButton buttonLabel={texts.cancel} onPress={close} extraStyle={styles.button} />
        <MainButton
          label={texts.reschedule}
          onPress={reschedule.submit}
          disabled={!canSubmit || isSubmitting}
          processing={isSubmitting}
          backgroundColor={canSubmit ? palette.black : palette.grey_7}
          style={styles.button}
        />
      </View>
    </View>
  );
}

/** The shipment with its current delivery date. */
function CurrentDelivery({ shipment }: { shipment: ShipmentRecord }) {
  const texts = useRescheduleTexts();
  const { shipmentNo, deliveryDate, deliveryTimeSlot, items = [] } = shipment;
  return (
    <>
      <VelmoraText variant="T12">{`${texts.shipmentRef}: ${isolateLtr(`#${shipmentNo}`)}`}</VelmoraText>
      {deliveryDate && (
        <VelmoraText variant="T13">
          {`${texts.expectedDeliveryDate} `}
          <VelmoraText variant="T13" bold color={palette.green_3}>
            {`${formatLongDate(deliveryDate)} ${deliveryTimeSlot ? formatTimeSlot(deliveryTimeSlot) : ''}`}
          </VelmoraText>
        </VelmoraText>
      )}
      <HorizontalScrollView>
        {items.map(({ sku, image }, index) => (
          <ProductImageView
            key={`${sku}-${index}`}
            source={image}
            fit="contain"
            style={styles.image}
          />
        ))}
      </HorizontalScrollView>
    </>
  );
}

const Heading = ({ icon, title, text }: { icon: IconName; title: string; text: string }) => (
  <View style={styles.heading}>
    <Icon name={icon} size={20} />
    <View style={styles.headingText}>
      <VelmoraText variant="T13" bold accessibilityRole="header">
        {title}
      </VelmoraText>
      <VelmoraText variant="T13">{text}</VelmoraText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  content: { gap: 14, paddingBottom: 16 },
  image: { width: 80, height: 80, marginEnd: 10 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  headingText: { flex: 1, gap: 2 },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  buttons: { flexDirection: 'row', gap: 10 },
  button: { flex: 1, height: 50, marginBottom: 0 },
});
