import { MY_ORDERS } from '#/core/constants/componentKeys';
import { CANCEL_ITEM_SCREEN, SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { parseDate } from '#/core/format';
import { type ByCountry, useConfig } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { SHIPMENT_STATUS_CANCELED, SHIPMENT_STATUS_DELIVERED } from '../shipment/status';

const orderConfig = {
  enableAskQuestions: true,
  isCancelationDisplayTime: '2024-09-11 11:30:17',
};
const cancellationConfig = { mobilaAppCancellationFlags: {} as ByCountry<boolean> };

interface HelpOptionsParams {
  /** The shipment’s status as returned by the order service. */
  status?: string;
  orderDate?: string;
}

export function useHelpOptions({ status = '', orderDate }: HelpOptionsParams) {
  const { enableAskQuestions, isCancelationDisplayTime } = useConfig(
    SCREEN_NAME_MY_ACCOUNT,
    MY_ORDERS,
    orderConfig,
  );
  const { mobilaAppCancellationFlags: isCancellationEnabled } = useConfig(
    SCREEN_NAME_MY_ACCOUNT,
    CANCEL_ITEM_SCREEN,
    cancellationConfig,
  );
  const country = useAppSelector((state) => state.auth.country);
  const isClosed = [SHIPMENT_STATUS_CANCELED, SHIPMENT_STATUS_DELIVERED].includes(status);
  return {
    canAsk: enableAskQuestions && !isClosed,
    canCancel:
      !!isCancellationEnabled[country] && isPlacedAfter(orderDate, isCancelationDisplayTime),
  };
}

/** Orders without a date count as new. */
export const isPlacedAfter = (date: string | undefined, cutoff: string) =>
  (date === undefined ? new Date() : parseDate(date)) > parseDate(cutoff);
