import type { CountryRecord } from '#/core/constants/countries';
import { contentGraphql } from '#/core/graphql';
import { store } from '#/core/store';
import { type HeldPage, type PageQuestion, setPage } from '#/core/store/landing';

import { ContentGraphqlClient } from '../clients/content';
import { reported, resultOf } from '../clients/result';
import { localeOf } from './locale';

const HOME_PAGE_LIST = contentGraphql(`
  query getHomePageList($pageId: String, $locale: String) {
    getPage(pageId: $pageId, locale: $locale) { pageName pageTitle selectRows selectTabs }
  }
`);

/** Fetches a home or landing page and keeps it for its screen. */
export function getHomePage(
  question: PageQuestion,
  /** The shopper asks again: no answer of before will do. */
  isRefresh = false,
) {
  const keep = (news: HeldPage) => store.dispatch(setPage({ question, news }));
  const variables = { pageId: question.pageId, locale: localeOf(question.language) };

  keep({ isLoading: true });
  return resultOf(
    async () => {
      const policy = isRefresh ? 'network-only' : 'cache-first';
      const { getPage } = await ContentGraphqlClient.request(HOME_PAGE_LIST, variables, policy);
      const page = getPage?.[0];
      if (!page) throw new Error('The service gave no page');
      keep({ page, isLoading: false, failure: undefined });
      return page;
    },
    (failure) => {
      keep({ isLoading: false, failure: (failure as Error).message });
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
