import { join } from 'node:path';

import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import type { Context } from 'hono';
import { cors } from 'hono/cors';

import type { createBackend } from './app';

const root = join(__dirname, '..');

/** The services, the pictures and a built app on one port; port 0 takes any free one. */
export async function openSite(
  backend: ReturnType<typeof createBackend>,
  port = 0,
  app = join(root, 'dist'),
) {
  const site = new Hono();
  /** Every address that is no file is the app's own to read. */
  const page = serveStatic({ path: join(app, 'index.html'), precompressed: true, onFound });

  // The app may also come from a development server or run on a phone.
  site.use(cors());
  site.use(async (context, next) => (await backend.answer(context.req.raw)) ?? next());
  site.use('/media/*', serveStatic({ root: join(root, 'backend'), onFound: keep(ONE_DAY) }));
  site.use(serveStatic({ root: app, precompressed: true, onFound }));
  site.use(async (context, next) =>
    isFile(context.req.path) ? context.notFound() : page(context, next),
  );

  const server = serve({ fetch: site.fetch, port });
  await new Promise((resolve) => server.once('listening', resolve));
  const taken = server.address();
  const address = `http://localhost:${typeof taken === 'object' ? taken?.port : port}`;
  backend.shop.address = process.env.BACKEND_URL ?? address;
  return {
    address,
    close: () => new Promise((resolve) => server.close(resolve)),
  };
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
