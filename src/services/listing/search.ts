import { listingGraphql } from '#/core/graphql';
import { searchSuggestion } from '#/core/records/listing';
import { logError } from '#/core/report';

import { PlexorGraphqlClient } from '../clients/listing';
import { logErrorAs, toResult } from '../clients/result';

/** Suggestions are the same for everybody. */
const memory = { cache: true };

const GET_AUTSUGGEST = listingGraphql(
  `query GET_AUTSUGGEST($query: String, $country: String!, $language: String!) {
    autosuggest(query: $query, country: $country, language: $language) { ...searchSuggestion }
  }`,
  [searchSuggestion],
);

/** What the shopper may be about to type. */
export const getAutoSugggest = (searchTerm: { query: string; country: string; language: string }) =>
  toResult(
    async () =>
      (await PlexorGraphqlClient.request(GET_AUTSUGGEST, searchTerm, memory)).autosuggest ?? [],
    logErrorAs('getAutoSugggest'),
  );

const GET_TRENDING_SERACH = listingGraphql(`
  query GET_TRENDING_SERACH($language: String!, $country: String!) {
    trendingsearch(language: $language, country: $country) { searchTerm }
  }
`);

export const getTrendingSearch = (shop: { language: string; country: string }) =>
  toResult(
    async () =>
      (await PlexorGraphqlClient.request(GET_TRENDING_SERACH, shop, memory)).trendingsearch ?? [],
    logError,
  );
