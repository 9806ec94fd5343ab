import { MY_ORDERS } from '#/core/constants/componentKeys';
import { CANCEL_ITEM_SCREEN, SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { type ByCountry, useConfig } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { SHIPMENT_STATUS_CANCELED, SHIPMENT_STATUS_DELIVERED } from '../shipment/status';

const orderSwitches = {
  enableAskQuestions: true,
  isCancelationDisplayTime: '2024-09-11 11:30:17',
};
const cancelSwitches = { mobilaAppCancellationFlags: {} as ByCountry<boolean> };

interface HelpWanted {
  /** Of the shipment, as the order service tells it. */
  status?: string;
  orderDate?: string;
}

/** What the help sheet of a shipment has to offer. */
export function useHelpOptions({ status = '', orderDate }: HelpWanted) {
  const { enableAskQuestions, isCancelationDisplayTime } = useConfig(
    SCREEN_NAME_MY_ACCOUNT,
    MY_ORDERS,
    orderSwitches,
  );
  const { mobilaAppCancellationFlags: isOn } = useConfig(
    SCREEN_NAME_MY_ACCOUNT,
    CANCEL_ITEM_SCREEN,
    cancelSwitches,
  );
  const country = useAppSelector((state) => state.auth.country);
  const isSettled = [SHIPMENT_STATUS_CANCELED, SHIPMENT_STATUS_DELIVERED].includes(status);
  return {
    canAsk: enableAskQuestions && !isSettled,
    canCancel: !!isOn[country] && isPlacedAfter(orderDate, isCancelationDisplayTime),
  };
}

/** An order without a date counts as placed now. */
export const isPlacedAfter = (date: string | undefined, start: string) =>
  (date === undefined ? Date.now() : timeOf(date)) > timeOf(start);

const timeOf = (date: string) => Date.parse(String(date).replace(' ', 'T'));
