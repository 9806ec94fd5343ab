import { once } from 'node:events';
import { join } from 'node:path';

import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import type { Context } from 'hono';
import { cors } from 'hono/cors';

import type { createBackend } from './app';

const root = join(__dirname, '..');

/** The services, the pictures and the app on one port; port 0 takes any free one. */
export async function startServer(
  backend: Pick<ReturnType<typeof createBackend>, 'handle' | 'shop'>,
  port = 0,
  app = createStaticApp(),
) {
  const site = new Hono();
  // The app may also come from a development server or run on a phone.
  site.use(cors());
  site.use(async (context, next) => (await backend.handle(context.req.raw)) ?? next());
  site.use('/media/*', serveStatic({ root: join(root, 'backend'), onFound: keep(ONE_DAY) }));
  site.route('/', app);

  const server = serve({ fetch: site.fetch, port });
  await once(server, 'listening').catch((error) => {
    if (error.code !== 'EADDRINUSE') throw error;
    console.error(`Port ${port} is taken: name another one, such as PORT=${port + 1}.`);
    process.exit(1);
  });
  const taken = server.address();
  const address = `http://localhost:${typeof taken === 'object' ? taken?.port : port}`;
  backend.shop.address = process.env.BACKEND_URL ?? address;
  return {
    address,
    server,
    close: () => new Promise((resolve) => server.close(resolve)),
  };
}

/** What `npm run build` made. */
export function createStaticApp(folder = join(root, 'dist')) {
  const app = new Hono();
  /** Every address that is no file is the app's own to read. */
  const page = serveStatic({ path: join(folder, 'index.html'), precompressed: true, onFound });

  app.use(serveStatic({ root: folder, precompressed: true, onFound }));
  app.use(async (context, next) =>
    isFile(context.req.path) ? context.notFound() : page(context, next),
  );
  return app;
}

const isFile = (path: string) => /\.\w+$/.test(path);

const ONE_DAY = 24 * 60 * 60;

const keep = (seconds: number) => (_path: string, context: Context) =>
  context.header('Cache-Control', `public, max-age=${seconds}`);

/** Files with a hash in their name never change. */
function onFound(path: string, context: Context) {
  if (/[.-][0-9a-f]{32}\./.test(path)) keep(365 * ONE_DAY)(path, context);
  else context.header('Cache-Control', 'no-cache');
}
