import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import {
  Icon,
  Loader,
  MainButton,
  palette,
  Seperator,
  Touchable,
  useFrameSize,
  VelmoraBottomSheet,
  VelmoraText,
} from '#/components';
import { formatDate, money } from '#/core/format';
import { useAppSelector } from '#/core/store';
import { Image } from '#/platform/image';

import { type CartShipment, expressCharge, needsTime, openDate, type ShipmentDate } from './slots';
import { useSlotTexts } from './texts';

interface SlotSheetProps {
  visible: boolean;
  onClose: () => void;
  shipments: CartShipment[];
  /** The time whose booking is under way. */
  pendingTime?: string;
  book: (shipmentId: string, timeId: string) => void;
}

/** Every shipment with the days and times that it may come. */
export function SlotSheet({ visible, onClose, shipments, pendingTime, book }: SlotSheetProps) {
  const texts = useSlotTexts();
  const { height } = useFrameSize();
  const withCalendar = shipments.filter(({ showCalendar }) => showCalendar);
  const open = withCalendar.filter(needsTime).length;
  const progress = texts.progressingLabel
    .replace('{current}', String(withCalendar.length - open))
    .replace('{total}', String(withCalendar.length));
  return (
    <VelmoraBottomSheet
      visible={visible}
      header={withCalendar.length > 0 ? texts.chooseDeliveryDateAndTime : texts.viewDeliveryDate}
      heigtPercentage={0.9}
      closeOnPressBack
      closeOnDragDown
      scroll={false}
      onCloseHandler={onClose}
    >
      <Seperator />
      <ScrollView bounces={false} style={{ maxHeight: height * 0.65 }}>
        {shipments.map((shipment, index) => (
          <Shipment
            key={shipment.shipmentId ?? index}
            shipment={shipment}
            place={index + 1}
            all={shipments}
            pendingTime={pendingTime}
            book={book}
          />
        ))}
      </ScrollView>
      <View style={styles.footer}>
        {open > 0 || pendingTime ? (
          <View style={styles.progress}>
            <VelmoraText variant="T13" bold center>
              {progress}
            </VelmoraText>
          </View>
        ) : (
          <MainButton label={texts.continueLabel} onPress={onClose} style={styles.continue} />
        )}
        <Touchable label={texts.skipLabel} onPress={onClose} style={styles.skip}>
          <VelmoraText variant="T13" underline>
            {texts.skipLabel}
          </VelmoraText>
        </Touchable>
      </View>
    </VelmoraBottomSheet>
  );
}

interface ShipmentProps extends Pick<SlotSheetProps, 'pendingTime' | 'book'> {
  shipment: CartShipment;
  place: number;
  all: CartShipment[];
}

const providers: Partial<Record<string, keyof ReturnType<typeof useSlotTexts>>> = {
  WH: 'furnitureAndLargeItem',
  ST: 'sanitaryAndSmallItems',
  CR: 'smallItems',
};

function Shipment({ shipment, place, all, pendingTime, book }: ShipmentProps) {
  const texts = useSlotTexts();
  const { provider = '', isSupplier, items, showCalendar, selected } = shipment;
  const name = providers[provider ?? ''];
  const expected = items?.[0]?.nextDeliveryDate;
  const asks = showCalendar || !expected;
  return (
    <View style={styles.shipment}>
      <VelmoraText variant="T14" bold>
        {texts.shipmentOf.replace('{number}', String(place)).replace('{total}', String(all.length))}
      </VelmoraText>
      <VelmoraText variant="T13" mediumText>
        {isSupplier ? `${texts.deliveredByTitle} ${provider}` : name && texts[name]}
      </VelmoraText>
      <VelmoraText variant="T12" color={needsTime(shipment) ? palette.error_2 : palette.grey_7}>
        {asks ? texts.letUsKnowWhenWeCan : texts.weWillSelectYou}
      </VelmoraText>
      <ScrollView horizontal showsHorizontalScrollIndicator={false}>
        {items?.map(({ image }, index) => (
          <Image key={index} source={image ?? undefined} fit="cover" style={styles.picture} />
        ))}
      </ScrollView>
      {showCalendar && (
        <Calendar shipment={shipment} all={all} pendingTime={pendingTime} book={book} />
      )}
      {!showCalendar && expected && (
        <Arrival>{`${texts.expectedDeliveryAt} : ${shortDay(expected)}`}</Arrival>
      )}
      {selected?.timeLabel ? (
        <Arrival>
          {texts.scheduledBetween
            .replace('{date}', shortDay(selected.date))
            .replace('{time}', selected.timeLabel)
            .trim()}
        </Arrival>
      ) : null}
      <Seperator />
    </View>
  );
}

const shortDay = (date?: string | null) => formatDate(date, 'll');

const Arrival = ({ children }: { children: string }) => (
  <View style={styles.arrival}>
    <Icon name="delivery" size={18} />
    <VelmoraText variant="T13" flex>
      {children}
    </VelmoraText>
  </View>
);

const FIRST_DATES = 8;

function Calendar({ shipment, all, pendingTime, book }: Omit<ShipmentProps, 'place'>) {
  const texts = useSlotTexts();
  const [tapped, setTapped] = useState<string>();
  const [isExpanded, setExpanded] = useState(false);
  const dates = shipment.dates ?? [];
  const open = openDate(shipment, tapped);
  const shown = isExpanded ? dates : dates.slice(0, FIRST_DATES);
  return (
    <>
      <Heading icon="calendar" title={texts.chooseDeliveryDate} hint={texts.plzSelectADay} />
      <View style={styles.tiles}>
        {shown.map((date) => (
          <DateTile
            key={date.dateId}
            date={date}
            isChosen={date.dateId === open?.dateId}
            charge={expressCharge(date, date.dateId === open?.dateId, all)}
            onPress={() => setTapped(date.dateId ?? undefined)}
          />
        ))}
        {shown.length < dates.length && (
          <Touchable
            label={texts.moreDatesLabel}
            onPress={() => setExpanded(true)}
            style={[styles.tile, styles.more]}
          >
            <VelmoraText variant="T12" bold center>
              {texts.moreDatesLabel}
            </VelmoraText>
          </Touchable>
        )}
      </View>
      {open && (
        <>
          <Heading icon="clock" title={texts.pickATime} hint={texts.pickADeliveryTime} />
          <View style={styles.tiles}>
            {open.times?.map(({ timeId, timeLabel }) => {
              const isChosen = timeId === (pendingTime ?? shipment.selected?.timeId);
              return (
                <Touchable
                  key={timeId}
                  label={timeLabel ?? ''}
                  accessibilityState={{ selected: isChosen }}
                  onPress={() => book(shipment.shipmentId ?? '', timeId ?? '')}
                  style={[styles.time, isChosen && styles.chosen]}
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
      )}
    </>
  );
}

interface HeadingProps {
  icon: 'calendar' | 'clock';
  title: string;
  hint: string;
}

const Heading = ({ icon, title, hint }: HeadingProps) => (
  <View style={styles.arrival}>
    <Icon name={icon} size={18} />
    <View>
      <VelmoraText variant="T13" mediumText>
        {title}
      </VelmoraText>
      <VelmoraText variant="T11" color={palette.grey_7}>
        {hint}
      </VelmoraText>
    </View>
  </View>
);

interface DateTileProps {
  date: ShipmentDate;
  isChosen: boolean;
  charge: number;
  onPress: () => void;
}

function DateTile({ date, isChosen, charge, onPress }: DateTileProps) {
  const texts = useSlotTexts();
  const currency = useAppSelector((state) => state.cart.cartData.countryInfo?.currency);
  const { dayLabel, dateLabel, isExpress } = date;
  const color = isChosen ? palette.white : isExpress ? palette.error_2 : undefined;
  const extra =
    isExpress && charge > 0
      ? `(${money(currency, charge)} ${texts.expressDeliveryExtraTitle})`
      : '';
  return (
    <Touchable
      label={[dayLabel, dateLabel, isExpress && texts.expressDeliveryTitle, extra]
        .filter(Boolean)
        .join(' ')}
      accessibilityState={{ selected: isChosen }}
      onPress={onPress}
      style={[styles.tile, isExpress && styles.express, isChosen && styles.chosen]}
    >
      <VelmoraText variant="T12" center color={color}>
        {dayLabel}
      </VelmoraText>
      <VelmoraText variant="T12" mediumText center color={color}>
        {dateLabel}
      </VelmoraText>
      {extra ? (
        <VelmoraText variant="T10" center color={color}>
          {extra}
        </VelmoraText>
      ) : null}
    </Touchable>
  );
}

const tile = {
  minHeight: 52,
  alignItems: 'center',
  justifyContent: 'center',
  borderWidth: 1,
  borderRadius: 4,
  borderColor: palette.grey_3,
} as const;

const styles = StyleSheet.create({
  shipment: { gap: 10, paddingTop: 14 },
  picture: { width: 70, height: 70, marginEnd: 8, borderRadius: 4 },
  arrival: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tile: { ...tile, width: '22.7%', padding: 4 },
  time: { ...tile, minHeight: 44, paddingHorizontal: 12 },
  more: { backgroundColor: '#FFF3D5' },
  express: { borderColor: palette.error_2, backgroundColor: '#FEF9F9' },
  chosen: {
    borderColor: palette.light_blue_varient_1,
    backgroundColor: palette.light_blue_varient_1,
  },
  footer: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  progress: { flex: 1, minHeight: 48, justifyContent: 'center', backgroundColor: palette.white_2 },
  continue: { flex: 1, height: 48 },
  skip: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 8 },
});
