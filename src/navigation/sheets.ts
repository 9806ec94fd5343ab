import type { ComponentType } from 'react';

import type { SheetName, SheetProps } from '#/core/sheets';

import { lazyLoad } from './lazyLoad';

/** Sheets are loaded when they first open. */
export const sheets: { [Name in SheetName]: ComponentType<SheetProps<Name>> } = {
  signIn: lazyLoad(() =>
    import('#/screens/account/signIn/LoginRegisterScreen').then((file) => file.LoginRegisterScreen),
  ),
  sort: lazyLoad(() =>
    import('#/screens/catalogue/filter/SortSheet').then((file) => file.SortSheet),
  ),
  filter: lazyLoad(() =>
    import('#/screens/catalogue/filter/FilterSheet').then((file) => file.FilterSheet),
  ),
  scan: lazyLoad(() =>
    import('#/screens/catalogue/scan/ScanProducts').then((file) => file.ScanProducts),
  ),
  addToCart: lazyLoad(() =>
    import('#/screens/cart/sheet/AddToCartBottomSheet').then((file) => file.AddToCartBottomSheet),
  ),
  installation: lazyLoad(() =>
    import('#/screens/cart/lines/services/InstallationSheet').then(
      (file) => file.InstallationSheet,
    ),
  ),
  assembly: lazyLoad(() =>
    import('#/screens/cart/assembly/AssemblyChargeBottomSheet').then(
      (file) => file.AssemblyChargeBottomSheet,
    ),
  ),
  giftNotice: lazyLoad(() =>
    import('#/screens/cart/sheet/AddToCartFreeItemSuccessModal').then(
      (file) => file.AddToCartFreeItemSuccessModal,
    ),
  ),
  enquiry: lazyLoad(() =>
    import('#/screens/orders/contact/EnquireyForm').then((file) => file.EnquireyForm),
  ),
  callBack: lazyLoad(() =>
    import('#/screens/orders/contact/CustomerCare').then((file) => file.CustomerCare),
  ),
  review: lazyLoad(() =>
    import('#/screens/orders/review/DeliveryReviewPopup').then((file) => file.DeliveryReviewPopup),
  ),
  updateMobile: lazyLoad(() =>
    import('#/screens/account/updateMobile/UpdateMobile').then((file) => file.UpdateMobile),
  ),
  contactDetails: lazyLoad(() =>
    import('#/screens/home/contactDetails/EmailMobPopup').then((file) => file.EmailMobPopup),
  ),
};
