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

/** Pages count from 0. */
export const getAllIdeas = ({ limit, page }: { limit: number; page: number }) =>
  askForIdeas({ limit, page });

export const getIdeaForId = ({ id }: { id: string }) => askForIdeas({ id });

const askForIdeas = (variables: VariablesOf<typeof GET_IDEAS>) =>
  toResult(async () => {
    const answer = await CatalogGraphqlClient.request(GET_IDEAS, variables);
    if (!answer.listAllIdeas) throw new RejectedError();
    return answer.listAllIdeas;
  }, logError);
