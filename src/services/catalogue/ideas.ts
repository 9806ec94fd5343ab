import { catalogueGraphql, type VariablesOf } from '#/core/graphql';
import { ideaPost } from '#/core/records/catalogue';
import { logError } from '#/core/report';

import { CatalogGraphqlClient } from '../clients/catalogue';
import { RejectedError, toResult } from '../clients/result';

const GET_IDEAS = catalogueGraphql(
  `query ($id: String, $limit: Int, $page: Int) {
    listAllIdeas(id: $id, limit: $limit, page: $page) {
      list { ...ideaPost }
      totalPages
      totalItems
    }
  }`,
  [ideaPost],
);

/** `page` is zero-based. */
export const getAllIdeas = ({ limit, page }: { limit: number; page: number }) =>
  fetchIdeas({ limit, page });

export const getIdeaForId = ({ id }: { id: string }) => fetchIdeas({ id });

const fetchIdeas = (variables: VariablesOf<typeof GET_IDEAS>) =>
  toResult(async () => {
    const response = await CatalogGraphqlClient.request(GET_IDEAS, variables);
    if (!response.listAllIdeas) throw new RejectedError();
    return response.listAllIdeas;
  }, logError);
