import { StyleSheet, View } from 'react-native';

import { palette, VelmoraText } from '#/components';
import { CANCEL_ITEM_SCREEN, SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

import { type ShipmentStatusKey, statusChecker } from './status';

const defaults = {
  t_pendingLabel: 'Pending',
  t_confirmed: 'Confirmed',
  t_delivered: 'Delivered',
  t_cancelled: 'Cancelled',
  t_rescheduledOn: 'Rescheduled on',
  t_scheduled: 'Delivery Scheduled',
  t_cancellationProgress: 'Cancellation in Progress',
  t_returned: 'Returned',
};

const green = '#20CB81';
const statusRows: Partial<
  Record<ShipmentStatusKey, { text: keyof typeof defaults; color: string }>
> = {
  pending: { text: 't_pendingLabel', color: '#FFA500' },
  confirmed: { text: 't_confirmed', color: palette.black },
  delivered: { text: 't_delivered', color: green },
  canceled: { text: 't_cancelled', color: '#FF0000' },
  rescheduled: { text: 't_rescheduledOn', color: green },
  deliveryscheduled: { text: 't_scheduled', color: green },
  cancelpending: { text: 't_cancellationProgress', color: palette.red },
  return: { text: 't_returned', color: palette.red },
};

interface OrderStatusCardProps {
  status?: string;
  /** Hidden for cancelled and returned shipments. */
  time: string;
}

/** The status and delivery time. Only the time is shown for other statuses. */
export function OrderStatusCard({ status, time }: OrderStatusCardProps) {
  const texts = useTexts(SCREEN_NAME_MY_ACCOUNT, CANCEL_ITEM_SCREEN, defaults, 'mobileAppSpecific');
  const key = statusChecker(status).status;
  const row = statusRows[key];
  const displayedTime = ['canceled', 'cancelpending', 'return'].includes(key) ? '' : time;
  if (!row && !displayedTime) return null;
  return (
    <View style={styles.box}>
      <VelmoraText variant="T11">
        {row && (
          <VelmoraText variant="T14" mediumText color={row.color}>
            {`${texts[row.text]} `}
          </VelmoraText>
        )}
        {displayedTime}
      </VelmoraText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    padding: 10,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: '#E1E1E1',
    backgroundColor: palette.white_2,
  },
});
