import { createFaults } from './faults';
import { services } from './services';
import { controlService } from './services/control';
import { runScheduledTasks, createShop } from './shop/state';
import type { ShopOptions } from './shop/state';

/** The whole local shop behind one `fetch`: over HTTP from `main.ts`, in process from tests. */
export function createBackend(opening?: ShopOptions) {
  const shop = createShop(opening);
  const faults = createFaults();

  function reset() {
    shop.reset();
    faults.clear();
  }
  const all = [controlService({ shop, faults, reset }), ...services];

  /** Answers nothing for an address that belongs to no service. */
  async function answer(request: Request): Promise<Response | undefined> {
    runScheduledTasks(shop);
    const { pathname } = new URL(request.url);
    const service = all.find(({ path }) => `${pathname}/`.startsWith(`${path}/`));
    // A call that takes longer than this shop is open must not reach the next one.
    const opened = { ...shop };
    return (
      service && faults.intercept(service, request, async () => service.handle(request, opened))
    );
  }

  return {
    shop,
    faults,
    reset,
    handle: answer,
    fetch: async (input: RequestInfo | URL, init?: RequestInit): Promise<Response> =>
      (await answer(new Request(input, init))) ?? new Response('Not found', { status: 404 }),
  };
}
