import { type DocumentNode, Kind, print } from '@0no-co/graphql.web';
import type { TadaDocumentNode } from 'gql.tada';

import { http, HttpError } from '#/platform/http';

import { isTechnicalError } from './technicalErrors';
import { languageHeader } from './headers';
import { handleUnauthorized, isUnauthorized } from './unauthorized';
import { ServiceError } from './result';
import { getTimeout } from './timeout';

interface GraphqlService {
  /** Worked out for every request, as the headers are: both may change during a run. */
  address: (operationName: string) => string;
  headers: () => Record<string, string> | Promise<Record<string, string>>;
  /** How a request travels; as JSON unless told otherwise. */
  encode?: (request: GraphqlRequest) => object | Promise<object>;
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

/** A client of one GraphQL service. */
export const createGraphqlClient = (service: GraphqlService) => ({
  /** Gives the data; an answer that carries errors fails with the service’s own texts. */
  async request<Data, Variables>(
    document: TadaDocumentNode<Data, Variables>,
    variables: Variables,
  ): Promise<Data> {
    const { data, errors } = await send<Data>(service, requestOf(document, variables));
    if (errors?.length) {
      const refusals = errors.filter(({ message }) => !isTechnicalError(message));
      const told = refusals.length > 0 ? refusals : errors;
      throw new ServiceError(told.map(({ message }) => message).join('\n'));
    }
    if (!data) throw new Error('The service gave no data');
    return data;
  },

  /** Gives the whole answer, whatever errors it carries beside its data. */
  requestWithErrors: <Data, Variables>(
    document: TadaDocumentNode<Data, Variables>,
    variables: Variables,
  ) => send<Data>(service, requestOf(document, variables)),
});

function requestOf(document: DocumentNode, variables: unknown): GraphqlRequest {
  const operation = document.definitions.find((part) => part.kind === Kind.OPERATION_DEFINITION);
  return { operationName: operation?.name?.value, query: print(document), variables };
}

async function send<Data>(
  { address, headers, encode = (request) => request }: GraphqlService,
  request: GraphqlRequest,
): Promise<GraphqlAnswer<Data>> {
  // Headers first: the customer may change while the files are read. Even an empty wait would hold
  // the request back until the screen that asks is drawn.
  const ready = headers();
  const given = ready instanceof Promise ? await ready : ready;
  const packed = encode(request);
  const body = packed instanceof Promise ? await packed : packed;
  const call = {
    method: 'POST',
    headers: { ...languageHeader(), ...given },
    body,
    timeoutMs: getTimeout(body),
  } as const;
  const answer = await http<GraphqlAnswer<Data> | null>(
    address(request.operationName ?? ''),
    '',
    call,
  ).catch(errorsIn<Data>);
  if (answer?.errors?.some(isUnauthorized)) handleUnauthorized(given);
  return answer ?? {};
}

/** Services may send their errors with an HTTP error status: these count as an answer. */
function errorsIn<Data>(failure: unknown): GraphqlAnswer<Data> {
  const answer = failure instanceof HttpError && (failure.body as GraphqlAnswer<Data> | null);
  if (answer && answer.errors) return answer;
  throw failure;
}
