import { StyleSheet, View } from 'react-native';

import { Icon, palette, TextLink, Touchable, useLanguage, VelmoraText } from '#/components';
import { Illustration } from '#/components/illustration/Illustration';
import { HtmlText } from '#/components/text/HtmlText';
import { replaceVariables } from '#/core/format';
import { formatTimeSlot } from '#/core/orders';
import type { TrackedShipment } from '#/core/records/orders';

import { openLiveTracking, openOrder, openReschedule } from './actions';
import { getHeaderText, type TrackingState, getTrackingState } from './shipment';
import { TrackingSteps } from './TrackingSteps';
import { type TrackTexts, useTrackTexts } from './texts';

interface TrackOrderUIProps {
  shipment: TrackedShipment;
  /** All cards are expanded or collapsed together. */
  activeSections: boolean;
  setActiveSections: (isExpanded: boolean) => void;
}

/** A shipment with its status, arrival time and links. */
export function TrackOrderUI(props: TrackOrderUIProps) {
  const { shipment, activeSections, setActiveSections } = props;
  const texts = useTrackTexts();
  const state = getTrackingState(shipment, texts, useLanguage());
  const isDelivered = state.currentStatus === 'delivered';
  const header = getHeaderText(shipment, state.statusLabel, texts);
  return (
    <View style={styles.card}>
      <Touchable
        label={header}
        onPress={() => setActiveSections(!activeSections)}
        accessibilityState={{ expanded: activeSections }}
        style={styles.header}
      >
        <VelmoraText variant="T12" mediumText flex>
          {header}
        </VelmoraText>
        {(!isDelivered || state.date) && (
          <Icon name={activeSections ? 'chevronUp' : 'chevronDown'} size={18} />
        )}
      </Touchable>
      {activeSections && (
        <>
          <Body shipment={shipment} state={state} texts={texts} />
          {!isDelivered && shipment.OrderNumber && (
            <Links shipment={shipment} state={state} texts={texts} />
          )}
        </>
      )}
    </View>
  );
}

interface SectionProps {
  shipment: TrackedShipment;
  state: TrackingState;
  texts: TrackTexts;
}

function Body({ shipment, state, texts }: SectionProps) {
  const { currentStatus, statusLabel, date, steps, currentStep } = state;
  if (currentStatus === 'delivered') {
    if (!date) return null;
    const updateText = texts.deliveryUpdateLabel
      .replace('{currentStatus}', () => statusLabel)
      .replace('{deliveryDate}', () => date);
    return (
      <View style={styles.update}>
        <HtmlText html={updateText} variant="T12" />
      </View>
    );
  }
  if (currentStatus !== 'start_trip')
    return <TrackingSteps steps={steps} currentStep={currentStep} />;
  return (
    <View style={styles.live}>
      <Illustration name="liveTracking" size={64} />
      <Touchable
        label={texts.liveTrackLabel}
        onPress={() => void openLiveTracking(shipment, state)}
        style={styles.liveButton}
      >
        <VelmoraText variant="T13" italic>
          {texts.liveTrackLabel}
        </VelmoraText>
      </Touchable>
    </View>
  );
}

function Links({ shipment, state, texts }: SectionProps) {
  const { deliveryTimeSlot = '', rescheduleLink } = shipment;
  const arrivalText =
    state.date &&
    replaceVariables(texts.footerLabel, {
      deliveryDate: state.date,
      deliveryTimeSlot: deliveryTimeSlot && formatTimeSlot(deliveryTimeSlot),
    }).replace(/\s*-\s*$/, '');
  return (
    <View style={styles.links}>
      <Touchable onPress={() => openOrder(shipment, state)} hitSlop={10}>
        <VelmoraText variant="T11">
          {arrivalText ? `${arrivalText} ` : null}
          <VelmoraText variant="T11" italic underline>
            {texts.clickHere}
          </VelmoraText>
        </VelmoraText>
      </Touchable>
      {rescheduleLink && state.currentStatus !== 'start_trip' ? (
        <TextLink
          label={texts.rescheduleLabel}
          variant="T11"
          italic
          onPress={() => void openReschedule(rescheduleLink)}
          hitSlop={10}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10, paddingHorizontal: 16, paddingVertical: 8 },
  header: { minHeight: 28, flexDirection: 'row', alignItems: 'center', gap: 10 },
  update: { padding: 10, borderRadius: 8, backgroundColor: palette.white },
  live: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 16 },
  liveButton: {
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.black,
  },
  links: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, rowGap: 6 },
});
