/*
 * Checks that simulated faults replace the responses of a service, and that each one-time fault is
 * gone after a single request.
 */
import { testBackend } from '../testing';

const { faults } = testBackend();

async function ask(query: string) {
  const answer = await fetch('http://localhost:4010/customer/graphql', {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ query }),
  });
  return answer.json();
}

test('a service is as bad as a test wants it, for as long as it wants', async () => {
  const query = 'mutation Mutation { deleteCustomer { message } }';
  const unauthorized = 'Unauthorized request, Please login and try again';
  const other = { service: 'customer', operation: 'getWishlist', kind: 'down' } as const;

  // Has no limit, so it stays set throughout. It must not affect the queries below, which name
  // another operation.
  faults.set(other);
  faults.set({ service: 'customer', kind: 'refuse', message: 'Not today', times: 1 });
  expect(await ask(query)).toMatchObject({ errors: [{ message: 'Not today' }] });

  faults.set({ service: 'customer', operation: 'deleteCustomer', kind: 'empty', times: 1 });
  expect(await ask(query)).toEqual({ data: { deleteCustomer: null } });

  // The service answers with HTML, so parsing the body as JSON rejects.
  faults.set({ service: 'customer', kind: 'nonsense', times: 1 });
  await expect(ask(query)).rejects.toThrow('JSON');

  // The one-time faults are used up, so the real resolver answers a request without credentials.
  expect(await ask(query)).toMatchObject({ errors: [{ message: unauthorized }] });
});
