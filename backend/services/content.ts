/*
 * Serves the app's screens and pages from a single set of resolvers, registered under two service
 * names. Both queries first replace the language of the request with the one from their locale
 * argument.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/content';

import { buildPage } from '../data/pages';
import { screensIn } from '../data/settings';
import type { RequestContext } from '../http/requestContext';
import { graphqlService } from '../http/graphql';
import type { Resolvers } from '../http/graphql';
import { toListProduct } from './listing/product';

type LocaleInput = { locale?: string | null };

/**
 * Returns a copy, so the original context keeps its language. Only exactly "ar" selects Arabic;
 * "en-US", null and a missing locale all give English.
 */
const withContentLocale = (context: RequestContext, { locale }: LocaleInput): RequestContext => ({
  ...context,
  language: locale === 'ar' ? 'ar' : 'en',
});

const resolvers: Resolvers<Types> = {
  Query: {
    // A limit of 0 is respected and returns nothing, since the default of 100 applies just to null
    // and undefined.
    screensCollection: (input: LocaleInput & { limit?: number | null }, requestContext) => ({
      items: screensIn(withContentLocale(requestContext, input)).slice(0, input.limit ?? 100),
    }),

    getPage(input: LocaleInput & { pageId?: string | null }, requestContext) {
      const page = buildPage(
        input.pageId ?? '',
        withContentLocale(requestContext, input),
        toListProduct,
      );
      // The schema expects a list, so a page is wrapped in one and an unknown page gives an empty
      // list.
      return page ? [page] : [];
    },
  },
};

export const contentService = graphqlService<Types>('content', resolvers);

/** Has the same data as the content service, as a fallback while that’s down. */
export const cmsService = graphqlService<Types>('cms', resolvers, { schema: 'content' });
