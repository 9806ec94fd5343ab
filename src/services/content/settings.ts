import { contentGraphql } from '#/core/graphql';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setScreenSettings, setSplashLoading } from '#/core/store/screen';

import { CmsGraphqlClient, ContentGraphqlClient } from '../clients/content';
import { createRequestCounter } from '../clients/requestCounter';
import { getLocale } from './locale';

const GET_SCREENS = contentGraphql(`
  query GetScreens($limit: Int, $locale: String) {
    screensCollection(limit: $limit, locale: $locale) {
      items {
        screenName
        componentsCollection {
          items {
            componentName
            componentData
            config
          }
        }
      }
    }
  }
`);

const startRequest = createRequestCounter();

/**
 * Loads the texts and configuration of all screens into the store. Falls back to the CMS if the
 * content service fails, and returns undefined if both do.
 */
export async function getScreensAndSettings({
  language,
  country,
  limit = 100,
}: {
  language: string;
  country: string;
  limit?: number;
}) {
  const isLatest = startRequest();

  async function fetchFrom(client: typeof ContentGraphqlClient) {
    const variables = { limit, locale: getLocale(language) };
    const response = await client.request(GET_SCREENS, variables, { cache: true });
    // An empty list would remove all tabs from the app.
    if (!response.screensCollection?.items?.length)
      throw new Error('The service returned no screen settings');
    if (isLatest()) store.dispatch(setScreenSettings({ ...response, country, language }));
    return response;
  }

  store.dispatch(setSplashLoading());
  try {
    return await fetchFrom(ContentGraphqlClient);
  } catch (error) {
    logError(error, { where: 'error with content service.. trying out with contentful' });
  }
  try {
    return await fetchFrom(CmsGraphqlClient);
  } catch (error) {
    logError(error);
    return undefined;
  }
}
