import { contentGraphql } from '#/core/graphql';
import { store } from '#/core/store';
import { type PageState, type PageKey, setPage } from '#/core/store/landing';

import { ContentGraphqlClient } from '../clients/content';
import { logErrorAs, toResult } from '../clients/result';
import { getLocale } from './locale';

const documents = {
  HOME_PAGE_LIST: contentGraphql(`
    query getHomePageList($pageId: String, $locale: String) {
      getPage(pageId: $pageId, locale: $locale) { pageName selectRows selectTabs }
    }
  `),
  CATEGORIES_PAGE_LIST: contentGraphql(`
    query getCategoriesPageList($pageId: String, $locale: String) {
      getPage(pageId: $pageId, locale: $locale) { pageName selectRows selectTabs }
    }
  `),
};

/** Loads a page into the store. */
export const getHomePage = createPageAction('HOME_PAGE_LIST');

/** Loads the page of the categories tab. Its tabs are the departments. */
export const getCategoriesPage = createPageAction('CATEGORIES_PAGE_LIST');

const GET_PAGE_TITLE = contentGraphql(`
  query getPageTitle($pageId: String, $locale: String) {
    getPage(pageId: $pageId, locale: $locale) { pageTitle }
  }
`);

/** The title is loaded separately, as the page is also complete without it. */
export function getLandingPage(pageKey: PageKey) {
  void toResult(async () => {
    const { getPage } = await ContentGraphqlClient.request(GET_PAGE_TITLE, toVariables(pageKey));
    const title = getPage?.[0]?.pageTitle;
    if (title) store.dispatch(setPage({ pageKey, changes: { title } }));
  });
  return getHomePage(pageKey);
}

const toVariables = ({ pageId, language }: PageKey) => ({ pageId, locale: getLocale(language) });

function createPageAction(operation: keyof typeof documents) {
  return (pageKey: PageKey) => {
    const update = (changes: PageState) => store.dispatch(setPage({ pageKey, changes }));
    const variables = toVariables(pageKey);

    update({ isLoading: true });
    return toResult(
      async () => {
        const { getPage } = await ContentGraphqlClient.request(documents[operation], variables);
        if (getPage?.length === 0) update({ isNotFound: true });
        const page = getPage?.[0];
        if (!page) throw new Error('The content service returned no page');
        update({ page, isLoading: false, errorMessage: undefined });
        return page;
      },
      (failure) => {
        update({ isLoading: false, errorMessage: (failure as Error).message });
        logErrorAs(operation, variables)(failure);
      },
    );
  };
}
