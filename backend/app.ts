import { createFaults } from './faults';
import { services } from './services';
import { createShop } from './shop/state';

/** The whole local shop behind one `fetch`: over HTTP from `main.ts`, in process from tests. */
export function createBackend() {
  const backend = {
    shop: createShop(),
    faults: createFaults(),

    async fetch(input: RequestInfo | URL, init?: RequestInit): Promise<Response> {
      const request = new Request(input, init);
      const { pathname } = new URL(request.url);
      const service = services.find(({ path }) => `${pathname}/`.startsWith(`${path}/`));
      if (!service) return new Response('Not found', { status: 404 });
      return (
        (await backend.faults.spoil(service, request)) ?? service.handle(request, backend.shop)
      );
    },

    /** Opens again as on the first day. */
    reset() {
      backend.shop = createShop();
      backend.faults.clear();
    },
  };
  return backend;
}

export type Backend = ReturnType<typeof createBackend>;
