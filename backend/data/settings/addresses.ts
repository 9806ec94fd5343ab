import type { Screen } from './screen';

export const addressInput: Screen = {
  ADDRESS_INPUT: {
    english: {
      alternatePhoneNumber: 'Alternate phone number (optional)',
      deliveryErrorMesssage: 'Sorry! We do not deliver to {address}',
      useComapnyInfoDesc: 'Use the company info as billing address',
      phoneNumber: 'Mobile number',
    },
  },
  MAP_MODAL: {},
};
