import { createFaults } from './faults';
import { services } from './services';
import { controlService } from './services/control';
import { createShop } from './shop/state';
import type { ShopOptions } from './shop/state';

/** All services of the local backend behind one `fetch`, for the HTTP server and for tests. */
export function createBackend(options?: ShopOptions) {
  const shop = createShop(options);
  const faults = createFaults(services.map(({ name }) => name));

  function reset() {
    shop.reset();
    faults.clear();
  }
  const allServices = [controlService({ shop, faults, reset }), ...services];

  /** Returns undefined if the path doesn’t belong to a service. */
  async function handle(request: Request): Promise<Response | undefined> {
    const { pathname } = new URL(request.url);
    const service = allServices.find(({ path }) => `${pathname}/`.startsWith(`${path}/`));
    // A copy, so that requests still in flight after a reset don’t change the new shop.
    const currentShop = { ...shop };
    return (
      service &&
      faults.intercept(service, request, async () => service.handle(request, currentShop))
    );
  }

  return {
    shop,
    faults,
    reset,
    handle,
    fetch: async (input: RequestInfo | URL, init?: RequestInit): Promise<Response> =>
      (await handle(new Request(input, init))) ?? new Response('Not found', { status: 404 }),
  };
}
