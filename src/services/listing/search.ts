import { listingGraphql } from '#/core/graphql';
import { searchSuggestion } from '#/core/records/listing';
import { logError } from '#/core/report';

import { PlexorGraphqlClient } from '../clients/listing';
import { logErrorAs, toResult } from '../clients/result';

const GET_AUTSUGGEST = listingGraphql(
  `query GET_AUTSUGGEST($query: String, $country: String!, $language: String!) {
    autosuggest(query: $query, country: $country, language: $language) { ...searchSuggestion }
  }`,
  [searchSuggestion],
);

export const getAutoSugggest = (searchTerm: { query: string; country: string; language: string }) =>
  toResult(
    async () => (await PlexorGraphqlClient.request(GET_AUTSUGGEST, searchTerm)).autosuggest ?? [],
    logErrorAs('getAutoSugggest'),
  );

const GET_TRENDING_SERACH = listingGraphql(`
  query GET_TRENDING_SERACH($language: String!, $country: String!) {
    trendingsearch(language: $language, country: $country) { searchTerm }
  }
`);

export const getTrendingSearch = (locale: { language: string; country: string }) =>
  toResult(
    async () =>
      (await PlexorGraphqlClient.request(GET_TRENDING_SERACH, locale)).trendingsearch ?? [],
    logError,
  );
