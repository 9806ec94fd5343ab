import { MY_ORDERS } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

const defaults = {
  shipmentDetails: 'Shipment Details',
  shipmentRef: 'Shipment Ref',
  expectedDeliveryDate: 'Expected Delivery Date',
  chooseDeliveryDate: 'Choose a delivery date',
  pleaseSelectAConvenientDeliveryDay: 'Please select a convenient delivery day',
  pickAConvenientTime: 'Pick a convenient time',
  pleaseSelectAConvenientDeliveryTime: 'Please select a convenient delivery time',
  slotErrorMsg: 'Slots not available, please choose another date or contact customer care.',
  getItBy: 'Get it by',
  between: 'between',
  cancel: 'Cancel',
  reschedule: 'Reschedule',
  shipmentRescheduledSuccessfully: 'Shipment rescheduled successfully',
  pleaseTryAgainLater: 'Please Try again later',
  t_failedToLoadData: 'Failed to load data',
};

export const useRescheduleTexts = () => useTexts(SCREEN_NAME_MY_ACCOUNT, MY_ORDERS, defaults);
