import { contentGraphql } from '#/core/graphql';
import { store } from '#/core/store';
import { type PageState, type PageKey, setPage } from '#/core/store/landing';

import { ContentGraphqlClient } from '../clients/content';
import { logErrorAs, toResult } from '../clients/result';
import { getLocale } from './locale';

const documents = {
  HOME_PAGE_LIST: contentGraphql(`
    query getHomePageList($pageId: String, $locale: String) {
      getPage(pageId: $pageId, locale: $locale) { pageName pageTitle selectRows selectTabs }
    }
  `),
  CATEGORIES_PAGE_LIST: contentGraphql(`
    query getCategoriesPageList($pageId: String, $locale: String) {
      getPage(pageId: $pageId, locale: $locale) { pageName selectRows selectTabs }
    }
  `),
};

/** Fetches a home or landing page and keeps it for its screen. */
export const getHomePage = pageAction('HOME_PAGE_LIST');

/** The same of the page behind the categories tab; its tabs are the departments. */
export const getCategoriesPage = pageAction('CATEGORIES_PAGE_LIST');

function pageAction(operation: keyof typeof documents) {
  return (
    question: PageKey,
    /** The shopper asks again: no answer of before will do. */
    isRefresh = false,
  ) => {
    const keep = (news: PageState) => store.dispatch(setPage({ pageKey: question, changes: news }));
    const variables = { pageId: question.pageId, locale: getLocale(question.language) };
    const memory = { cache: true, refetch: isRefresh };

    keep({ isLoading: true });
    return toResult(
      async () => {
        const document = documents[operation];
        const { getPage } = await ContentGraphqlClient.request(document, variables, memory);
        const page = getPage?.[0];
        if (getPage?.length === 0) keep({ isNotFound: true });
        if (!page) throw new Error('The service gave no page');
        keep({ page, isLoading: false, errorMessage: undefined });
        return page;
      },
      (failure) => {
        keep({ isLoading: false, errorMessage: (failure as Error).message });
        logErrorAs(operation, variables)(failure);
      },
    );
  };
}
