import { createSelector } from '@reduxjs/toolkit';

import { COMPONENT_NAME_BOTTOM_NAVIGATION, PAGE } from '#/core/constants/componentKeys';
import type { CountryCode } from '#/core/constants/countries';
import {
  SCREEN_NAME_CATEGORY,
  SCREEN_NAME_HOME,
  SCREEN_NAME_IDEAS,
  SCREEN_NAME_MY_ACCOUNT,
  SCREEN_NAME_MY_CART,
  SCREEN_NAME_WISHLIST,
} from '#/core/constants/screens';
import { selectForPlatform } from '#/core/settings';
import type { RootState } from '#/core/store';

export interface BottomNavigationTab {
  /** The text below the icon, and the name of the route. */
  label: string;
  component: string;
}

/** The delivered tabs of the store country, or else the built-in ones. */
export const selectTabs = createSelector(
  [
    (state: RootState) => state.screens.screenSettings[SCREEN_NAME_HOME]?.components,
    (state: RootState) => state.auth.country,
    (state: RootState) => state.auth.language,
  ],
  (components, country, language) => {
    const hasCountryTabs =
      selectForPlatform(components?.[PAGE]?.config.enableCountryWiseTabs) === true;
    const delivered = components?.[COMPONENT_NAME_BOTTOM_NAVIGATION]?.componentData as
      DeliveredTabs | undefined;
    const tabs = removeInvalidTabs(
      hasCountryTabs ? delivered?.tabsWithCountry?.[country || 'ae'] : delivered?.tabs,
    );
    return tabs.length > 0 ? tabs : getBuiltInTabs(country, language);
  },
);

interface DeliveredTabs {
  tabs?: BottomNavigationTab[];
  tabsWithCountry?: Record<string, BottomNavigationTab[] | undefined>;
}

/** Labels must be unique, because they are route names. */
const removeInvalidTabs = (tabs: BottomNavigationTab[] = []) =>
  tabs.filter(
    ({ label }, index) => label && tabs.findIndex((tab) => tab.label === label) === index,
  );

const getBuiltInTabs = (country: CountryCode, language: string): BottomNavigationTab[] =>
  (builtInTabs[country] ?? builtInTabs.ae).map(({ component, en, ar }) => ({
    component,
    label: language === 'ar' ? ar : en,
  }));

const createTab = (component: string, en: string, ar: string) => ({ component, en, ar });

const home = createTab(SCREEN_NAME_HOME, 'Home', 'المنزل');
const categories = createTab(SCREEN_NAME_CATEGORY, 'Categories', 'الفئات');
const cart = createTab(SCREEN_NAME_MY_CART, 'Cart', 'عربة التسوق');
const ideas = createTab(SCREEN_NAME_IDEAS, 'Ideas', 'أفكار');
const wishlist = createTab(SCREEN_NAME_WISHLIST, 'Wishlist', 'قائمة التفضيلات');
const me = createTab(SCREEN_NAME_MY_ACCOUNT, 'Me', 'حسابي');
const profile = createTab(SCREEN_NAME_MY_ACCOUNT, 'Profile', 'حسابي');

const builtInTabs: Record<CountryCode, (typeof home)[]> = {
  ae: [home, categories, cart, ideas, me],
  bh: [home, categories, cart, wishlist, me],
  om: [home, categories, cart, wishlist, me],
  qa: [home, categories, cart, wishlist, profile],
};
