import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, Loader, outline, palette, Touchable, VelmoraText } from '#/components';
import { useAppSelector } from '#/core/store';

import type { ShipmentSlotsProps } from './ShipmentSlots';
import { getExpressCharge, getSelectedDay, type ShipmentDate } from './slots';
import { useSlotTexts } from './texts';

const FIRST_DATES = 8;

/** The days on which a shipment may come, and the times of the one that is open. */
export function Calendar(props: ShipmentSlotsProps) {
  const { shipment, shipments, tappedDays, tapDay } = props;
  const texts = useSlotTexts();
  const [isExpanded, setExpanded] = useState(false);
  const { shipmentId, dates } = shipment;
  const all = dates ?? [];
  const shown = isExpanded ? all : all.slice(0, FIRST_DATES);
  const { day: open } = getSelectedDay(shipment, tappedDays[shipmentId ?? '']);
  return (
    <>
      <Heading icon="calendar" title={texts.chooseDeliveryDate} hint={texts.plzSelectADay} />
      <View
        accessibilityRole="radiogroup"
        accessibilityLabel={texts.chooseDeliveryDate}
        style={styles.days}
      >
        {shown.map((date) => {
          const isChosen = date === open;
          return (
            <Day
              key={date.dateId}
              date={date}
              isSelected={isChosen}
              charge={getExpressCharge(date, isChosen, shipments)}
              onPress={() => tapDay(shipmentId ?? '', date.dateId ?? '')}
            />
          );
        })}
        {shown.length < all.length && (
          <Touchable
            label={texts.moreDatesLabel}
            onPress={() => setExpanded(true)}
            style={[styles.column, styles.tile, styles.more]}
          >
            <VelmoraText variant="T12" bold center>
              {texts.moreDatesLabel}
            </VelmoraText>
          </Touchable>
        )}
      </View>
      {open && <Times {...props} />}
    </>
  );
}

interface DayProps {
  date: ShipmentDate;
  isSelected: boolean;
  charge: number;
  onPress: () => void;
}

function Day({ date, isSelected, charge, onPress }: DayProps) {
  const texts = useSlotTexts();
  const currency = useAppSelector((state) => state.cart.cartData.countryInfo?.currency ?? '');
  const { dayLabel, dateLabel, isExpress } = date;
  const color = isSelected ? palette.white : isExpress ? palette.error_2 : undefined;
  const express =
    isExpress && charge > 0
      ? `${texts.expressDeliveryTitle}\n(${currency} ${charge} ${texts.expressDeliveryExtraTitle})`
      : '';
  return (
    <View style={styles.column}>
      {express ? (
        <VelmoraText variant="T10" center color={palette.error_2}>
          {express}
        </VelmoraText>
      ) : null}
      <Touchable
        label={[dayLabel, dateLabel, express].filter(Boolean).join(' ')}
        accessibilityRole="radio"
        accessibilityState={{ checked: isSelected }}
        onPress={onPress}
        style={[styles.tile, isExpress && styles.express, isSelected && styles.chosen]}
      >
        <VelmoraText variant="T12" center color={color}>
          {dayLabel}
        </VelmoraText>
        <VelmoraText variant="T12" mediumText center color={color}>
          {dateLabel}
        </VelmoraText>
      </Touchable>
    </View>
  );
}

function Times({ shipment, tappedDays, pendingTime, onSelectTime }: ShipmentSlotsProps) {
  const texts = useSlotTexts();
  const { day, timeId: booked } = getSelectedDay(shipment, tappedDays[shipment.shipmentId ?? '']);
  return (
    <>
      <Heading icon="clock" title={texts.pickATime} hint={texts.pickADeliveryTime} />
      <View
        accessibilityRole="radiogroup"
        accessibilityLabel={texts.pickATime}
        style={styles.times}
      >
        {day?.times?.map(({ timeId, timeLabel }) => {
          const isChosen = timeId === (pendingTime ?? booked);
          return (
            <Touchable
              key={timeId}
              label={timeLabel ?? ''}
              accessibilityRole="radio"
              accessibilityState={{ checked: isChosen }}
              onPress={() => onSelectTime(timeId ?? '')}
              style={[styles.tile, styles.time, isChosen && styles.chosen]}
            >
              {timeId === pendingTime ? (
                <Loader size="sm" color={palette.white} />
              ) : (
                <VelmoraText variant="T12" color={isChosen ? palette.white : undefined}>
                  {timeLabel}
                </VelmoraText>
              )}
            </Touchable>
          );
        })}
      </View>
    </>
  );
}

interface HeadingProps {
  icon: 'calendar' | 'clock';
  title: string;
  hint: string;
}

const Heading = ({ icon, title, hint }: HeadingProps) => (
  <View style={styles.heading}>
    <Icon name={icon} size={18} />
    <View style={styles.words}>
      <VelmoraText variant="T13" mediumText>
        {title}
      </VelmoraText>
      <VelmoraText variant="T11" color={palette.grey_7}>
        {hint}
      </VelmoraText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flex: 1 },
  days: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: 8 },
  times: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  column: { width: '22.7%', gap: 4 },
  tile: {
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 4,
    ...outline(),
  },
  time: { minHeight: 44, paddingHorizontal: 12 },
  more: { backgroundColor: '#FFF3D5' },
  express: { borderColor: palette.error_2, backgroundColor: '#FEF9F9' },
  chosen: {
    borderColor: palette.light_blue_varient_1,
    backgroundColor: palette.light_blue_varient_1,
  },
});
