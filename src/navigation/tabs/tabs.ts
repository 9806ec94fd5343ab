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
  /** The caption, which is also the tab's route. */
  label: string;
  /** The screen that the tab shows. */
  component: string;
}

/** The tabs of the store country, as the settings have them or else the built-in ones. */
export const selectTabs = createSelector(
  [
    (state: RootState) => state.screens.screenSettings[SCREEN_NAME_HOME]?.components,
    (state: RootState) => state.auth.country,
    (state: RootState) => state.auth.language,
  ],
  (components, country, language) => {
    const perCountry = selectForPlatform(components?.[PAGE]?.config.enableCountryWiseTabs) === true;
    const delivered = components?.[COMPONENT_NAME_BOTTOM_NAVIGATION]?.componentData as
      DeliveredTabs | undefined;
    const tabs = usable(
      perCountry ? delivered?.tabsWithCountry?.[country || 'ae'] : delivered?.tabs,
    );
    return tabs.length > 0 ? tabs : builtInTabs(country, language);
  },
);

interface DeliveredTabs {
  tabs?: BottomNavigationTab[];
  tabsWithCountry?: Record<string, BottomNavigationTab[] | undefined>;
}

/** Two tabs of one name would be one route. */
const usable = (tabs: BottomNavigationTab[] = []) =>
  tabs.filter(
    ({ label }, index) => label && tabs.findIndex((tab) => tab.label === label) === index,
  );

const builtInTabs = (country: CountryCode, language: string): BottomNavigationTab[] =>
  (builtIn[country] ?? builtIn.ae).map(({ component, en, ar }) => ({
    component,
    label: language === 'ar' ? ar : en,
  }));

const tab = (component: string, en: string, ar: string) => ({ component, en, ar });

const home = tab(SCREEN_NAME_HOME, 'Home', 'المنزل');
const categories = tab(SCREEN_NAME_CATEGORY, 'Categories', 'الفئات');
const cart = tab(SCREEN_NAME_MY_CART, 'Cart', 'عربة التسوق');
const ideas = tab(SCREEN_NAME_IDEAS, 'Ideas', 'أفكار');
const wishlist = tab(SCREEN_NAME_WISHLIST, 'Wishlist', 'قائمة التفضيلات');
const me = tab(SCREEN_NAME_MY_ACCOUNT, 'Me', 'حسابي');
const profile = tab(SCREEN_NAME_MY_ACCOUNT, 'Profile', 'حسابي');

const builtIn: Record<CountryCode, (typeof home)[]> = {
  ae: [home, categories, cart, ideas, me],
  bh: [home, categories, cart, wishlist, me],
  om: [home, categories, cart, wishlist, me],
  qa: [home, categories, cart, wishlist, profile],
};
