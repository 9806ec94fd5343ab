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

const newQuestion = createRequestCounter();

/** Fetches the texts and switches of all screens; gives nothing when no service has them. */
export async function getScreensAndSettings({
  language,
  country,
  limit = 100,
}: {
  language: string;
  country: string;
  limit?: number;
}) {
  const isLatest = newQuestion();

  async function ask(client: typeof ContentGraphqlClient) {
    const variables = { limit, locale: getLocale(language) };
    const answer = await client.request(GET_SCREENS, variables, { cache: true });
    // Without any screen there would be no tabs either.
    if (!answer.screensCollection?.items?.length) throw new Error('The service gave no settings');
    if (isLatest()) store.dispatch(setScreenSettings({ ...answer, country, language }));
    return answer;
  }

  store.dispatch(setSplashLoading());
  try {
    return await ask(ContentGraphqlClient);
  } catch (error) {
    logError(error, { where: 'error with content service.. trying out with contentful' });
  }
  try {
    return await ask(CmsGraphqlClient);
  } catch (error) {
    logError(error);
    return undefined;
  }
}
