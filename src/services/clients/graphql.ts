import { type DocumentNode, Kind, print } from '@0no-co/graphql.web';
import type { TadaDocumentNode } from 'gql.tada';

import { http, HttpFailure } from '#/platform/http';

import { ServiceError } from './result';
import { inSession } from './session';
import { timeoutFor } from './timeout';

interface GraphqlService {
  /** Worked out for every request, as the headers are: both may change during a run. */
  address: (operationName: string) => string;
  headers: () => Record<string, string> | Promise<Record<string, string>>;
  /** How a request travels; as JSON unless told otherwise. */
  pack?: (request: GraphqlRequest) => object | Promise<object>;
}

export interface GraphqlRequest {
  operationName?: string;
  query: string;
  variables: unknown;
}

interface GraphqlAnswer<Data> {
  data?: Data | null;
  errors?: { message: string }[];
}

/**
 * Without a policy, a question that was answered before in this run is not asked again.
 * "network-only" asks and keeps the answer, "no-cache" asks and keeps nothing. A mutation always
 * goes out and is never kept.
 */
type FetchPolicy = 'cache-first' | 'network-only' | 'no-cache';

/** A client of one GraphQL service. */
export function graphqlClient(service: GraphqlService) {
  let answers = new Map<string, unknown>();

  return {
    /** Gives the data; an answer that carries errors fails with the service's own texts. */
    async request<Data, Variables>(
      document: TadaDocumentNode<Data, Variables>,
      variables: Variables,
      fetchPolicy: FetchPolicy = 'cache-first',
    ): Promise<Data> {
      const request = requestOf(document, variables);
      const policy = operationOf(document)?.operation === 'mutation' ? 'no-cache' : fetchPolicy;
      const key = JSON.stringify(request);
      // A late answer must not come back into a cache that was emptied meanwhile.
      const kept = answers;
      if (policy === 'cache-first' && kept.has(key)) return kept.get(key) as Data;

      return inSession(async () => {
        const { data, errors } = await send<Data>(service, request);
        if (errors?.length) {
          throw new ServiceError(errors.map(({ message }) => message).join('\n'));
        }
        if (!data) throw new Error('The service gave no data');
        // An empty answer is not kept: the next call asks again.
        const isEmpty = Object.values(data).every((field) => field === null);
        if (policy !== 'no-cache' && !isEmpty) kept.set(key, data);
        return data;
      });
    },

    /** Gives the whole answer, whatever errors it carries beside its data. */
    requestWithErrors: <Data, Variables>(
      document: TadaDocumentNode<Data, Variables>,
      variables: Variables,
    ) => inSession(() => send<Data>(service, requestOf(document, variables))),

    resetCache() {
      answers = new Map();
    },
  };
}

const requestOf = (document: DocumentNode, variables: unknown): GraphqlRequest => ({
  operationName: operationOf(document)?.name?.value,
  query: print(document),
  variables,
});

const operationOf = (document: DocumentNode) =>
  document.definitions.find((part) => part.kind === Kind.OPERATION_DEFINITION);

async function send<Data>(
  { address, headers, pack = (request) => request }: GraphqlService,
  request: GraphqlRequest,
): Promise<GraphqlAnswer<Data>> {
  try {
    // Headers first: the customer may change while the files are read.
    const given = await headers();
    const body = await pack(request);
    const answer = await http<GraphqlAnswer<Data> | null>(
      address(request.operationName ?? ''),
      '',
      {
        method: 'POST',
        headers: given,
        body,
        timeoutMs: timeoutFor(body),
      },
    );
    return answer ?? {};
  } catch (failure) {
    // Services may send their errors with an HTTP error status: these count as an answer.
    const refusal = failure instanceof HttpFailure && (failure.body as GraphqlAnswer<Data> | null);
    if (refusal && refusal.errors) return refusal;
    throw failure;
  }
}
