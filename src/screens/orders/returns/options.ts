import { MY_ORDERS } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { formatHours } from '#/core/orders';
import { useConfig, useTexts } from '#/core/settings';

import type { SelectionOption } from '../claims/SelectionSheet';

const toOptions = (labels: string[]): SelectionOption[] =>
  labels.map((label, index) => ({ id: String(index + 1), label, value: label }));

const texts = {
  reasonOptions: toOptions(['Out of Service', 'Wrong Color', 'Wrong Size', 'Other']),
  itemConditionOptions: toOptions(['Damaged', 'Opened', 'Unopened']),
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
/** The return form and the return details use different settings keys. */
const defaultConfig = { timeSlot: times, timeSLot: times };

/** The selectable reasons, item conditions, pickup times and resolutions. */
export function useReturnOptions() {
  const lists = useTexts(SCREEN_NAME_MY_ACCOUNT, MY_ORDERS, texts, 'mobileAppSpecific');
  const { timeSlot, timeSLot } = useConfig(SCREEN_NAME_MY_ACCOUNT, MY_ORDERS, defaultConfig);
  return {
    reasons: lists.reasonOptions,
    conditions: lists.itemConditionOptions,
    resolutions: lists.returnResolutionModes1,
    times: timeSlot.map(formatTimeLabel),
    detailsTimes: timeSLot.map(formatTimeLabel),
  };
}

const formatTimeLabel = (option: SelectionOption) => ({
  ...option,
  label: formatHours(option.label),
});

/** Returns the label of a value from the order service. */
export const getOptionLabel = (options: SelectionOption[], value = '') =>
  options.find((option) => option.value === value)?.label || value;
