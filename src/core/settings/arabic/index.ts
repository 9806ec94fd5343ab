import type { BuiltInTexts } from '../types';
import { myAccount } from './account';
import { addressInput } from './addresses';
import { giftCard, myCart } from './cart';
import { checkout, clickAndCollect, orderConfirmation } from './checkout';
import { generalConfigs, homeScreen, ideasScreen } from './home';
import { plp, search, wishlist } from './lists';
import { itemCancellation, myOrders, returns, reviewPopup } from './orders';
import { pdp } from './product';
import { signIn } from './signIn';
import { emptyScreen, internetCheck, splash } from './start';

/** Arabic defaults for `useTexts`, by screen and component name. */
export const arabic: BuiltInTexts = {
  SPLASH_SCREEN: splash,
  'Home Screen': { ...homeScreen, REVIEW_QUICKPOPUP: reviewPopup },
  'Ideas Screen': ideasScreen,
  PLP: plp,
  PDP: pdp,
  Search: search,
  Wishlist: wishlist,
  'My Cart': myCart,
  'Checkout Screen': checkout,
  'Click And Collect': clickAndCollect,
  'Order Confirmation': orderConfirmation,
  GIFT_CARD: giftCard,
  'Login And Registration': signIn,
  'My Account Screen': {
    ...myAccount,
    MY_ORDERS: myOrders,
    'ITEM CANCELLATION': itemCancellation,
    RETURN_LIST_COMPONENT: returns,
  },
  'Address Input Screen': addressInput,
  'General Configs': generalConfigs,
  'Internet Check Screen': internetCheck,
  'Empty Screen': emptyScreen,
};
