/*
 * Holds the wording of the address form in English only, with {address} left in the string as a
 * placeholder to be filled later.
 */
import type { Screen } from './screen';

export const addressInput: Screen = {
  ADDRESS_INPUT: {
    english: {
      descriptionMobile: 'Manage your delivery addresses',
      alternatePhoneNumber: 'Alternate phone number (optional)',
      deliveryErrorMesssage: 'Sorry, we don’t deliver to {address}',
      useComapnyInfoDesc: 'Use company details as billing address',
      phoneNumber: 'Mobile number',
    },
  },
  MAP_MODAL: {},
};
