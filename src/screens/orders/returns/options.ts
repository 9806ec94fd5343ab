import { MY_ORDERS } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { formatHours } from '#/core/orders';
import { useConfig, useTexts } from '#/core/settings';

import type { SelectionOption } from '../claims/SelectionSheet';

const asOptions = (labels: string[]): SelectionOption[] =>
  labels.map((label, place) => ({ id: String(place + 1), label, value: label }));

const texts = {
  reasonOptions: asOptions(['Out of Service', 'Wrong Color', 'Wrong Size', 'Other']),
  itemConditionOptions: asOptions(['Damaged', 'Opened', 'Unopened']),
  returnResolutionModes1: [
    { id: '1', label: 'Exchange/Repair', value: 'exchange' },
    { id: '2', label: 'Refund to original payment mode', value: 'refund' },
    { id: '3', label: 'Wallet', value: 'wallet' },
  ] as SelectionOption[],
};

const times: SelectionOption[] = [
  { id: 1, label: '9 AM - 1 PM', value: '09:00-13:00' },
  { id: 2, label: '1 PM - 5 PM', value: '13:00-17:00' },
  { id: 3, label: '5 PM - 9 PM', value: '17:00-21:00' },
];
/** The request and its details read the same times from two keys. */
const switches = { timeSlot: times, timeSLot: times };

/** What a return can be made of: reasons, conditions, times of pickup and ways to be paid back. */
export function useReturnOptions() {
  const lists = useTexts(SCREEN_NAME_MY_ACCOUNT, MY_ORDERS, texts, 'mobileAppSpecific');
  const { timeSlot, timeSLot } = useConfig(SCREEN_NAME_MY_ACCOUNT, MY_ORDERS, switches);
  return {
    reasons: lists.reasonOptions,
    conditions: lists.itemConditionOptions,
    resolutions: lists.returnResolutionModes1,
    times: timeSlot.map(inWords),
    shownTimes: timeSLot.map(inWords),
  };
}

const inWords = (option: SelectionOption) => ({ ...option, label: formatHours(option.label) });

/** How a value is called that the order service tells. */
export const getOptionLabel = (options: SelectionOption[], value = '') =>
  options.find((option) => option.value === value)?.label || value;
