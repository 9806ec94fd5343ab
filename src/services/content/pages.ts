import type { CountryRecord } from '#/core/constants/countries';
import { contentGraphql } from '#/core/graphql';
import { store } from '#/core/store';
import {
  setHomePage,
  setHomePageFailed,
  setHomePageLoading,
  setLandingPage,
} from '#/core/store/landing';

import { ContentGraphqlClient } from '../clients/content';
import { createQuestions } from '../clients/latest';
import { reported, resultOf } from '../clients/result';
import { localeOf } from './locale';

const HOME_PAGE_LIST = contentGraphql(`
  query getHomePageList($pageId: String, $locale: String) {
    getPage(pageId: $pageId, locale: $locale) { pageName pageTitle selectRows selectTabs }
  }
`);

interface PageQuestion {
  language: string;
  countryData?: Pick<CountryRecord, 'pageId'>;
  /** A landing page, named by the `pageId` of `countryData`. */
  isLandingPage?: boolean;
  /** The shopper pulled the page down: no answer of before will do. */
  isRefresh?: boolean;
}

const questions = { home: createQuestions(), landing: createQuestions() };

/** Fetches the home page of a country, or a landing page, and keeps it for its screen. */
export function getHomePage({ language, countryData, isLandingPage, isRefresh }: PageQuestion) {
  const isLatest = isLandingPage ? questions.landing() : questions.home();
  if (!isLandingPage) store.dispatch(setHomePageLoading(true));

  const variables = { pageId: countryData?.pageId || 'UAE Home Page', locale: localeOf(language) };
  return resultOf(
    async () => {
      const policy = isRefresh ? 'network-only' : 'cache-first';
      const page = await ContentGraphqlClient.request(HOME_PAGE_LIST, variables, policy);
      if (!page.getPage) throw new Error('The service gave no page');
      if (isLatest()) store.dispatch(isLandingPage ? setLandingPage(page) : setHomePage(page));
      return page;
    },
    (failure) => {
      if (isLatest()) {
        store.dispatch(setHomePageLoading(false));
        store.dispatch(setHomePageFailed((failure as Error).message));
      }
      reported('HOME_PAGE_LIST', variables)(failure);
    },
  );
}

const CATEGORIES_PAGE_LIST = contentGraphql(`
  query getCategoriesPageList($pageId: String, $locale: String) {
    getPage(pageId: $pageId, locale: $locale) { pageName selectRows selectTabs }
  }
`);

/** The page behind the categories tab; its tabs are the departments. */
export const getCategoriesPage = ({
  language,
  countryData,
}: {
  language: string;
  countryData?: Pick<CountryRecord, 'categoryPageID'>;
}) =>
  resultOf(async () => {
    const variables = {
      pageId: countryData?.categoryPageID || 'UAE Category Page',
      locale: localeOf(language),
    };
    const { getPage } = await ContentGraphqlClient.request(CATEGORIES_PAGE_LIST, variables);
    if (!getPage) throw new Error('The service gave no page');
    return getPage[0];
  }, reported('CATEGORIES_PAGE_LIST'));
