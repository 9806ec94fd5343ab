import { ADDRESS_INPUT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_ADDRESS_INPUT } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

const defaults = {
  // The form
  header: 'Where should we deliver?',
  mapButton: 'Change on map',
  firstName: 'First name',
  lastName: 'Last name',
  email: 'Email',
  phoneNumber: 'Mobile No.',
  alternatePhoneNumber: 'Alternate Phone Number(optional)',
  apartment: 'Apartment, villa or office',
  addressTypeLabel: 'Address type',
  companyInfo: 'Company Information',
  companyName: 'Company Name',
  trnNo: 'TRN Number',
  useComapnyInfoDesc: 'Use company Info as billing address',
  footerButton: 'SAVE ADDRESS',

  // The list
  headerMobile: 'Shipping Addresses',
  descriptionMobile: 'Manage your profile details',
  addressInputLabel: 'Add a new address',
  confirm: 'CONFIRM',

  // A card
  name: 'Name',
  address: 'Address',
  deliveryErrorMesssage: 'Sorry! We do not deliver to, {address}',
  defaultLabel: 'default',
  home: 'Home',
  work: 'Work',
  edit: 'Edit',
  verifiedLabel: 'Verified',
};

export const useAddressTexts = () => useTexts(SCREEN_NAME_ADDRESS_INPUT, ADDRESS_INPUT, defaults);
