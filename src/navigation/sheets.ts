import type { ComponentType } from 'react';

import type { SheetName, SheetProps } from '#/core/sheets';

import { later } from './later';

/** The component of every sheet; each is loaded when it first opens. */
export const sheets: { [Name in SheetName]: ComponentType<SheetProps<Name>> } = {
  signIn: later(() =>
    import('#/screens/account/signIn/LoginRegisterScreen').then((file) => file.LoginRegisterScreen),
  ),
  sort: later(() => import('#/screens/catalogue/filter/SortSheet').then((file) => file.SortSheet)),
  filter: later(() =>
    import('#/screens/catalogue/filter/FilterSheet').then((file) => file.FilterSheet),
  ),
  scan: later(() =>
    import('#/screens/catalogue/scan/ScanProducts').then((file) => file.ScanProducts),
  ),
  addToCart: later(() =>
    import('#/screens/cart/sheet/AddToCartBottomSheet').then((file) => file.AddToCartBottomSheet),
  ),
  installation: later(() =>
    import('#/screens/cart/lines/services/InstallationSheet').then(
      (file) => file.InstallationSheet,
    ),
  ),
  assembly: later(() =>
    import('#/screens/cart/assembly/AssemblyChargeBottomSheet').then(
      (file) => file.AssemblyChargeBottomSheet,
    ),
  ),
  giftNotice: later(() =>
    import('#/screens/cart/sheet/AddToCartFreeItemSuccessModal').then(
      (file) => file.AddToCartFreeItemSuccessModal,
    ),
  ),
  enquiry: later(() =>
    import('#/screens/orders/contact/EnquireyForm').then((file) => file.EnquireyForm),
  ),
  callBack: later(() =>
    import('#/screens/orders/contact/CustomerCare').then((file) => file.CustomerCare),
  ),
  review: later(() =>
    import('#/screens/orders/review/DeliveryReviewPopup').then((file) => file.DeliveryReviewPopup),
  ),
  updateMobile: later(() =>
    import('#/screens/account/updateMobile/UpdateMobile').then((file) => file.UpdateMobile),
  ),
  contactDetails: later(() =>
    import('#/screens/home/contactDetails/EmailMobPopup').then((file) => file.EmailMobPopup),
  ),
};
