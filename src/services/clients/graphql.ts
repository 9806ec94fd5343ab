import {
  type DocumentNode,
  type FragmentDefinitionNode,
  Kind,
  print,
  type SelectionSetNode,
} from '@0no-co/graphql.web';
import type { TadaDocumentNode } from 'gql.tada';

import { http, HttpError } from '#/platform/http';

import { isTechnicalError } from './technicalErrors';
import { languageHeader } from './headers';
import { handleUnauthorized, isUnauthorized } from './unauthorized';
import { ServiceError } from './result';
import { getTimeout } from './timeout';

interface GraphqlService {
  /** Called for each request, because the remote configuration can change. */
  getUrl: (operationName: string) => string;
  /** Called for each request. */
  headers: () => Record<string, string> | Promise<Record<string, string>>;
  /** Creates the request body. Defaults to JSON. */
  encode?: (request: GraphqlRequest) => object | Promise<object>;
}

export interface GraphqlRequest {
  operationName?: string;
  query: string;
  variables: unknown;
}

interface GraphqlResponse<Data> {
  data?: Data | null;
  errors?: { message: string }[];
}

export const createGraphqlClient = (service: GraphqlService) => ({
  /** Returns the data. Throws if the response has errors, with the service’s messages. */
  async request<Data, Variables>(
    document: TadaDocumentNode<Data, Variables>,
    variables: Variables,
  ): Promise<Data> {
    const { data, errors } = await send<Data>(service, createRequest(document, variables));
    if (errors?.length) {
      const customerErrors = errors.filter(({ message }) => !isTechnicalError(message));
      const relevantErrors = customerErrors.length > 0 ? customerErrors : errors;
      throw new ServiceError(relevantErrors.map(({ message }) => message).join('\n'));
    }
    if (!data) throw new Error('The service gave no data');
    return data;
  },

  /** Returns the data and the errors, for responses that can have both. */
  requestWithErrors: <Data, Variables>(
    document: TadaDocumentNode<Data, Variables>,
    variables: Variables,
  ) => send<Data>(service, createRequest(document, variables)),
});

function createRequest(document: DocumentNode, variables: unknown): GraphqlRequest {
  const operation = document.definitions.find((part) => part.kind === Kind.OPERATION_DEFINITION)!;
  const selectionSet = inlineFragments(operation.selectionSet, document);
  const query = print({ ...operation, selectionSet });
  return { operationName: operation.name?.value, query, variables };
}

/** Fragments name the types of the local backend, which are called differently in production. */
function inlineFragments(selectionSet: SelectionSetNode, document: DocumentNode): SelectionSetNode {
  const selections = selectionSet.selections.flatMap((selection) => {
    if (selection.kind !== Kind.FRAGMENT_SPREAD) {
      if (!selection.selectionSet) return selection;
      return { ...selection, selectionSet: inlineFragments(selection.selectionSet, document) };
    }
    const fragment = document.definitions.find(
      (part) => part.kind === Kind.FRAGMENT_DEFINITION && part.name.value === selection.name.value,
    ) as FragmentDefinitionNode;
    return inlineFragments(fragment.selectionSet, document).selections;
  });
  return { ...selectionSet, selections };
}

async function send<Data>(
  { getUrl, headers, encode = (request) => request }: GraphqlService,
  request: GraphqlRequest,
): Promise<GraphqlResponse<Data>> {
  // The headers are read before the files, because the customer may change in the meantime. Promises
  // are only awaited if necessary: even a resolved one would delay the request until after rendering.
  const headersOrPromise = headers();
  const serviceHeaders =
    headersOrPromise instanceof Promise ? await headersOrPromise : headersOrPromise;
  const bodyOrPromise = encode(request);
  const body = bodyOrPromise instanceof Promise ? await bodyOrPromise : bodyOrPromise;
  const response = await http<GraphqlResponse<Data> | null>(
    getUrl(request.operationName ?? ''),
    '',
    {
      method: 'POST',
      headers: { ...languageHeader(), ...serviceHeaders },
      body,
      timeoutMs: getTimeout(body, request.operationName),
    },
  ).catch(readErrorResponse<Data>);
  const isRejected = response?.errors?.some(isUnauthorized);
  if (isRejected && !operationsWithPassword.includes(request.operationName ?? ''))
    handleUnauthorized(serviceHeaders);
  return response ?? {};
}

/** These may also be rejected because the password or the code is wrong. */
const operationsWithPassword = ['CHANGE_PASSWORD', 'UPDATE_CUSTOMER_PROFILE'];

/** GraphQL errors may come with an HTTP error status. */
function readErrorResponse<Data>(failure: unknown): GraphqlResponse<Data> {
  const response = failure instanceof HttpError && (failure.body as GraphqlResponse<Data> | null);
  if (response && response.errors) return response;
  throw failure;
}
