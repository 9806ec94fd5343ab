import { contentGraphql } from '#/core/graphql';
import { queryClient } from '#/core/queryClient';
import { getQueryKeys } from '#/core/queryKeys';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setScreenSettings, setSplashLoading } from '#/core/store/screen';

import { CmsGraphqlClient, ContentGraphqlClient } from '../clients/content';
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

const clients = { content: ContentGraphqlClient, cms: CmsGraphqlClient };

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
  const before = store.getState().auth;
  const variables = { limit, locale: getLocale(language) };

  async function load(service: keyof typeof clients) {
    const settings = await queryClient.fetchQuery({
      queryKey: getQueryKeys().settings(service, variables),
      queryFn: async () => {
        const data = await clients[service].request(GET_SCREENS, variables);
        // An empty list would remove all tabs from the app.
        if (!data.screensCollection?.items?.length)
          throw new Error('The service returned no settings');
        return data;
      },
      staleTime: Infinity,
      gcTime: Infinity,
    });
    const { auth } = store.getState();
    if (auth.country === before.country && auth.language === before.language) {
      store.dispatch(setScreenSettings({ ...settings, country, language }));
    }
    return settings;
  }

  store.dispatch(setSplashLoading());
  try {
    return await load('content');
  } catch (error) {
    logError(error, { where: 'error with content service.. trying out with contentful' });
  }
  try {
    return await load('cms');
  } catch (error) {
    logError(error);
    return undefined;
  }
}
