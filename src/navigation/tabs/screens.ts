import type { ComponentType } from 'react';

import type { IconName } from '#/components';
import {
  SCREEN_NAME_CALLUS,
  SCREEN_NAME_CATEGORY,
  SCREEN_NAME_HOME,
  SCREEN_NAME_IDEAS,
  SCREEN_NAME_MY_ACCOUNT,
  SCREEN_NAME_MY_CART,
  SCREEN_NAME_WISHLIST,
} from '#/core/constants/screens';
import type { RootState } from '#/core/store';
// Not lazy, because it is the first screen.
import { HomeScreen } from '#/screens/home';

import { lazyWithPreload } from '../lazyLoad';

export const CategoriesScreen = lazyWithPreload(() =>
  import('#/screens/home/categories/CategoriesScreen').then((file) => file.CategoriesScreen),
);
export const MyCartScreen = lazyWithPreload(() =>
  import('#/screens/cart/MyCartScreen').then((file) => file.MyCartScreen),
);
export const WishListScreen = lazyWithPreload(() =>
  import('#/screens/catalogue/wishlist/WishListScreen').then((file) => file.WishListScreen),
);
export const IdeasScreen = lazyWithPreload(() =>
  import('#/screens/home/ideas').then((file) => file.IdeasScreen),
);
export const MyAccountScreen = lazyWithPreload(() =>
  import('#/screens/account/AccountScreen').then((file) => file.AccountScreen),
);

interface TabScreen {
  screen: ComponentType;
  icon?: IconName;
  selectedIcon?: IconName;
  selectCount?: (state: RootState) => number | null | undefined;
}

const tabScreens: Record<string, TabScreen | undefined> = {
  [SCREEN_NAME_HOME]: { screen: HomeScreen, icon: 'home', selectedIcon: 'homeSolid' },
  [SCREEN_NAME_CATEGORY]: {
    screen: CategoriesScreen,
    icon: 'categories',
    selectedIcon: 'categoriesSolid',
  },
  [SCREEN_NAME_MY_CART]: {
    screen: MyCartScreen,
    icon: 'cart',
    selectedIcon: 'cartSolid',
    selectCount: ({ cart }) => cart.cartData.totalItems,
  },
  [SCREEN_NAME_WISHLIST]: {
    screen: WishListScreen,
    icon: 'heart',
    selectedIcon: 'heartSolid',
    selectCount: ({ wishlist }) => wishlist.wishlistProductList.length,
  },
  [SCREEN_NAME_IDEAS]: { screen: IdeasScreen, icon: 'ideas', selectedIcon: 'ideasSolid' },
  [SCREEN_NAME_MY_ACCOUNT]: {
    screen: MyAccountScreen,
    icon: 'account',
    selectedIcon: 'accountSolid',
  },
  // Opens the phone dialler, so its screen is never shown.
  [SCREEN_NAME_CALLUS]: { screen: HomeScreen, icon: 'call', selectedIcon: 'callSolid' },
};

export const getTabScreen = (component: string): TabScreen =>
  tabScreens[component] ?? { screen: HomeScreen };
