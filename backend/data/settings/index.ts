/*
 * Gathers the settings of the separate screen modules under their names and turns them into the
 * raw form for one request. The modules hold both languages and all countries; only localizeScreen
 * sees the request context. The same screen objects are passed in on each call, so they have to be
 * treated as read-only.
 */
import type { RawScreen } from '#/core/settings/types';

import type { RequestContext } from '../../http/requestContext';
import { myAccount } from './account';
import { addressInput } from './addresses';
import { giftCard, myCart } from './cart';
import { checkout, clickAndCollect, orderConfirmation } from './checkout';
import { categoryScreen, generalConfigs, homeScreen, ideasScreen } from './home';
import { plp, search, wishlist } from './lists';
import { pdp } from './product';
import { localizeScreen } from './screen';
import type { Screen } from './screen';
import { signIn } from './signIn';
import { emptyScreen, forceUpdate, internetCheck, splash } from './start';

/** Texts and configuration of all screens, by their name in the CMS. */
const screens: Record<string, Screen> = {
  SPLASH_SCREEN: splash,
  'Home Screen': homeScreen,
  'Category Screen': categoryScreen,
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
  'My Account Screen': myAccount,
  'Address Input Screen': addressInput,
  'General Configs': generalConfigs,
  'Internet Check Screen': internetCheck,
  'Force Update Screen': forceUpdate,
  'Empty Screen': emptyScreen,
};

/**
 * Localizes the whole set on each call and keeps no result between calls. The output follows the
 * order in which the screens are listed above, and a screen missing from that list is not returned
 * at all.
 */
export const screensIn = (context: RequestContext): RawScreen[] =>
  Object.entries(screens).map(([name, screen]) => localizeScreen(name, screen, context));
