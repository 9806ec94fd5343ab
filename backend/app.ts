import { createFaults } from './faults';
import { services } from './services';
import { controlService } from './services/control';
import { createShop } from './shop/state';

/** The whole local shop behind one `fetch`: over HTTP from `main.ts`, in process from tests. */
export function createBackend({ log }: { log?: (text: string) => void } = {}) {
  const shop = createShop(log);
  const faults = createFaults();

  function reset() {
    shop.reset();
    faults.clear();
  }
  const all = [controlService({ shop, faults, reset }), ...services];

  /** Answers nothing for an address that belongs to no service. */
  async function answer(request: Request): Promise<Response | undefined> {
    const { pathname } = new URL(request.url);
    const service = all.find(({ path }) => `${pathname}/`.startsWith(`${path}/`));
    return service && faults.spoil(service, request, async () => service.handle(request, shop));
  }

  return {
    shop,
    faults,
    reset,
    answer,
    fetch: async (input: RequestInfo | URL, init?: RequestInit): Promise<Response> =>
      (await answer(new Request(input, init))) ?? new Response('Not found', { status: 404 }),
  };
}
