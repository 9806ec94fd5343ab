import { COMPONENT_NAME_CHECKOUT_DELIVERY_COMPONENT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { useConfig, useTexts } from '#/core/settings';

const defaults = {
  chooseDeliveryDateAndTime: 'Choose Delivery Date & Time',
  weAreChecking: 'We are checking the closest shipment date. It may take a few seconds.',
  multipleDeliveries: 'We will ship your order in multiple deliveries.',
  singleDeliveries: 'We will send your order in one shipment.',
  doYouWantReschedule: 'Do you want to reschedule?',
  chooseDeliveryDate: 'Choose a delivery date',
  plzSelectADay: 'Please select a convenient delivery day',
  shipmentOf: 'Shipment {number} of {total}',
  pickATime: 'Pick a convenient time',
  pickADeliveryTime: 'please select a convenient delivery time',
  expectedDeliveryAt: 'Expected Delivery',
  scheduledBetween: ' Scheduled for {date} - between {time}',
  expressDeliveryTitle: 'Express delivery',
  expressDeliveryExtraTitle: 'extra',
  weWillSelectYou: 'We will select the most convenient date for you',
  letUsKnowWhenWeCan: 'Let us know when we can deliver the following',
  deliveredByTitle: 'Delivered by',
  viewDeliveryDate: 'View Delivery Date',
  changeDeliveryDate: 'Change Delivery Date',
  furnitureAndLargeItem: 'Furniture and large items delivery',
  sanitaryAndSmallItems: 'Sanitary and small items delivery',
  smallItems: 'Small items delivery',
  viewYourShipments: 'View your shipments',
  orderDeliveries: 'Order deliveries',
  whyWouldIReceive: 'Why would i receive my order in multiple deliveries.',
  yourOrderContains:
    "Your order contains items from multiple locations. don't worry you'll receive your order and you can also track them in My Account",
  skipLabel: 'SKIP',
  continueLabel: 'CONTINUE',
  progressingLabel: '{current} of {total} Shipment Progressing',
  moreDatesLabel: 'More Dates',
};
const defaultConfig = { isMobileEnabled: false, enabledCountriesV2: [] as string[] };

export const useSlotTexts = () =>
  useTexts(SCREEN_NAME_CHECKOUT, COMPONENT_NAME_CHECKOUT_DELIVERY_COMPONENT, defaults);
export const useSlotConfig = () =>
  useConfig(SCREEN_NAME_CHECKOUT, COMPONENT_NAME_CHECKOUT_DELIVERY_COMPONENT, defaultConfig);
