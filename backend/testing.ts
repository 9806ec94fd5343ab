import { createBackend } from './app';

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

  return backend;
}
