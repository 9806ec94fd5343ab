import { createBackend } from './app';

const ORIGIN = 'http://localhost:4010';

/** A local shop for the tests of one file: the app's calls reach it, each test finds it as new. */
export function testBackend() {
  const backend = createBackend();
  const { fetch } = globalThis;

  beforeEach(() => {
    backend.reset();
    globalThis.fetch = backend.fetch;
  });
  afterAll(() => {
    globalThis.fetch = fetch;
  });

  return {
    ...backend,
    /** Asks a GraphQL service; a refusal is thrown with the service's text. */
    async ask(
      service: string,
      query: string,
      variables: object = {},
      headers: Record<string, string> = {},
    ) {
      const answer = await backend.fetch(`${ORIGIN}/${service}/graphql`, {
        method: 'POST',
        headers: { 'content-type': 'application/json', ...headers },
        body: JSON.stringify({ query, variables }),
      });
      const { data, errors } = await answer.json();
      if (errors) throw new Error(errors[0].message);
      return data;
    },

    /** Calls a plain service; `status` tells how it went. */
    async call(address: string, body?: object, headers: Record<string, string> = {}) {
      const answer = await backend.fetch(ORIGIN + address, {
        method: body ? 'POST' : 'GET',
        headers: { 'content-type': 'application/json', ...headers },
        body: body && JSON.stringify(body),
      });
      return { status: answer.status, body: await answer.json() };
    },
  };
}
