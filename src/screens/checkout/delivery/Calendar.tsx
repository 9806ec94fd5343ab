import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, Loader, outline, palette, Touchable, VelmoraText } from '#/components';
import { useAppSelector } from '#/core/store';

import type { ShipmentSlotsProps } from './ShipmentSlots';
import { getExpressCharge, getSelectedDay, type ShipmentDate } from './slots';
import { useSlotTexts } from './texts';

const INITIAL_DATES = 8;

/** The available delivery dates, and the time slots of the selected one. */
export function Calendar(props: ShipmentSlotsProps) {
  const { shipment, shipments, tappedDays, tapDay } = props;
  const texts = useSlotTexts();
  const [isExpanded, setExpanded] = useState(false);
  const { shipmentId, dates } = shipment;
  const allDates = dates ?? [];
  const visibleDates = isExpanded ? allDates : allDates.slice(0, INITIAL_DATES);
  const { day: selectedDay } = getSelectedDay(shipment, tappedDays[shipmentId ?? '']);
  return (
    <>
      <Heading icon="calendar" title={texts.chooseDeliveryDate} hint={texts.plzSelectADay} />
      <View
        accessibilityRole="radiogroup"
        accessibilityLabel={texts.chooseDeliveryDate}
        style={styles.days}
      >
        {visibleDates.map((date) => {
          const isSelected = date === selectedDay;
          return (
            <Day
              key={date.dateId}
              date={date}
              isSelected={isSelected}
              charge={getExpressCharge(date, isSelected, shipments)}
              onPress={() => tapDay(shipmentId ?? '', date.dateId ?? '')}
            />
          );
        })}
        {visibleDates.length < allDates.length && (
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
      {selectedDay && <Times {...props} />}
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
  const expressText =
    isExpress && charge > 0
      ? `${texts.expressDeliveryTitle}\n(${currency} ${charge} ${texts.expressDeliveryExtraTitle})`
      : '';
  return (
    <View style={styles.column}>
      {expressText ? (
        <VelmoraText variant="T10" center color={palette.error_2}>
          {expressText}
        </VelmoraText>
      ) : null}
      <Touchable
        label={[dayLabel, dateLabel, expressText].filter(Boolean).join(' ')}
        accessibilityRole="radio"
        accessibilityState={{ checked: isSelected }}
        onPress={onPress}
        style={[styles.tile, isExpress && styles.express, isSelected && styles.selected]}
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
  const { shipmentId } = shipment;
  const { day, timeId: bookedTimeId } = getSelectedDay(shipment, tappedDays[shipmentId ?? '']);
  const pendingTimeId = pendingTime?.shipmentId === shipmentId ? pendingTime?.timeId : undefined;
  return (
    <>
      <Heading icon="clock" title={texts.pickATime} hint={texts.pickADeliveryTime} />
      <View
        accessibilityRole="radiogroup"
        accessibilityLabel={texts.pickATime}
        style={styles.times}
      >
        {day?.times?.map(({ timeId, timeLabel }) => {
          const isSelected = timeId === (pendingTimeId ?? bookedTimeId);
          return (
            <Touchable
              key={timeId}
              label={timeLabel ?? ''}
              accessibilityRole="radio"
              accessibilityState={{ checked: isSelected }}
              onPress={() => onSelectTime(timeId ?? '')}
              style={[styles.tile, styles.time, isSelected && styles.selected]}
            >
              {timeId === pendingTimeId ? (
                <Loader size="sm" color={palette.white} />
              ) : (
                <VelmoraText variant="T12" color={isSelected ? palette.white : undefined}>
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
    <View style={styles.headingText}>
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
  headingText: { flex: 1 },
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
  selected: {
    borderColor: palette.light_blue_varient_1,
    backgroundColor: palette.light_blue_varient_1,
  },
});
