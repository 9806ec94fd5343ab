import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, palette, TextLink, Touchable, useLanguage, VelmoraText } from '#/components';
import { Illustration } from '#/components/illustration/Illustration';
import { HtmlText } from '#/components/text/HtmlText';
import { replaceVariables } from '#/core/format';
import { formatTimeSlot } from '#/core/orders';
import type { TrackedShipment } from '#/core/records/orders';
import { useCanAutoplay } from '#/platform/motion';

import { openLiveTracking, openOrder, openReschedule } from './actions';
import { getHeaderText, type TrackingState, getTrackingState } from './shipment';
import { TrackingSteps } from './TrackingSteps';
import { type TrackTexts, useTrackTexts } from './texts';

/** How long a card stays open by itself. */
const OPEN_FOR = 8000;

interface TrackOrderUIProps {
  shipment: TrackedShipment;
  /** Whether the cards are open: all of them, or none. */
  activeSections: boolean;
  setActiveSections: (areOpen: boolean) => void;
}

/** One shipment: where it is, when it comes, and the ways to its order. */
export function TrackOrderUI(props: TrackOrderUIProps) {
  const { shipment, activeSections, setActiveSections } = props;
  const texts = useTrackTexts();
  const state = getTrackingState(shipment, texts, useLanguage());
  const collapse = useRef<ReturnType<typeof setTimeout>>(undefined);
  const mayClose = useCanAutoplay();
  useEffect(() => {
    if (mayClose) collapse.current = setTimeout(() => setActiveSections(false), OPEN_FOR);
    return () => clearTimeout(collapse.current);
  }, [setActiveSections, mayClose]);

  function toggle() {
    clearTimeout(collapse.current);
    setActiveSections(!activeSections);
  }
  const isDelivered = state.currentStatus === 'delivered';
  const header = getHeaderText(shipment, state.statusLabel, texts);
  return (
    <View style={styles.card}>
      <Touchable
        label={header}
        onPress={toggle}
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

interface PartProps {
  shipment: TrackedShipment;
  state: TrackingState;
  texts: TrackTexts;
}

function Body({ shipment, state, texts }: PartProps) {
  const { currentStatus, statusLabel, date, steps, place } = state;
  if (currentStatus === 'delivered') {
    if (!date) return null;
    const news = texts.deliveryUpdateLabel
      .replace('{currentStatus}', () => statusLabel)
      .replace('{deliveryDate}', () => date);
    return (
      <View style={styles.news}>
        <HtmlText html={news} variant="T12" />
      </View>
    );
  }
  if (currentStatus !== 'start_trip') return <TrackingSteps steps={steps} place={place} />;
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

function Links({ shipment, state, texts }: PartProps) {
  const { deliveryTimeSlot = '', rescheduleLink } = shipment;
  const arrival =
    state.date &&
    replaceVariables(texts.footerLabel, {
      deliveryDate: state.date,
      deliveryTimeSlot: deliveryTimeSlot && formatTimeSlot(deliveryTimeSlot),
    }).replace(/\s*-\s*$/, '');
  return (
    <View style={styles.links}>
      <Touchable onPress={() => openOrder(shipment, state)} hitSlop={10}>
        <VelmoraText variant="T11">
          {arrival ? `${arrival} ` : null}
          <VelmoraText variant="T11" underline>
            {texts.clickHere}
          </VelmoraText>
        </VelmoraText>
      </Touchable>
      {rescheduleLink && state.currentStatus !== 'start_trip' ? (
        <TextLink
          label={texts.rescheduleLabel}
          variant="T11"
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
  news: { padding: 10, borderRadius: 8, backgroundColor: palette.white },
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
