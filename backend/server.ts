import { once } from 'node:events';
import { join } from 'node:path';

import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import type { Context } from 'hono';
import { cors } from 'hono/cors';

import type { createBackend } from './app';
import { getAllowedHeaders } from './http/requestHeaders';
import { securityHeaders } from './http/securityHeaders';

const root = join(__dirname, '..');

/** Serves the services, media and app on one port. Port 0 picks a free one. */
export async function startServer(
  backend: Pick<ReturnType<typeof createBackend>, 'handle' | 'shop'>,
  port = 0,
  app = createStaticApp(),
) {
  const site = new Hono();
  // Browsers call most services from another origin. Places services are made for servers.
  site.use((context, next) => {
    const { path } = context.req;
    if (path.startsWith('/maps/')) return next();
    return cors({ maxAge: 600, allowHeaders: getAllowedHeaders(path) })(context, next);
  });
  site.use(async (context, next) => (await backend.handle(context.req.raw)) ?? next());
  site.use('/media/*', serveStatic({ root: join(root, 'backend'), onFound: cacheFor(ONE_DAY) }));
  site.route('/', app);

  const server = serve({ fetch: site.fetch, port });
  await once(server, 'listening').catch((error) => {
    if (error.code !== 'EADDRINUSE') throw error;
    console.error(`Port ${port} is already in use. Choose another one, e.g. PORT=${port + 1}.`);
    process.exit(1);
  });
  const socket = server.address();
  const address = `http://localhost:${typeof socket === 'object' ? socket?.port : port}`;
  backend.shop.address = process.env.BACKEND_URL ?? address;
  return {
    address,
    server,
    close: () => new Promise((resolve) => server.close(resolve)),
  };
}

/** Serves the output of `npm run build` with the headers of the website. */
export function createStaticApp(folder = join(root, 'dist')) {
  const app = new Hono();
  app.use(async ({ header }, next) => {
    await next();
    for (const [name, value] of Object.entries(securityHeaders)) header(name, allowHttp(value));
  });
  /** Client-side routes: any path that isn’t a file returns the app. */
  const serveIndex = serveStatic({
    path: join(folder, 'index.html'),
    precompressed: true,
    onFound: setCacheHeader,
  });

  app.use(serveStatic({ root: folder, precompressed: true, onFound: setCacheHeader }));
  app.use(async (context, next) =>
    isFile(context.req.path) ? context.notFound() : serveIndex(context, next),
  );
  return app;
}

/** The local backend has no HTTPS. */
const allowHttp = (policy: string) => policy.replaceAll(' https:', ' http:');

const isFile = (path: string) => /\.\w+$/.test(path);

const ONE_DAY = 24 * 60 * 60;

const cacheFor = (seconds: number) => (_path: string, context: Context) =>
  context.header('Cache-Control', `public, max-age=${seconds}`);

/** Files with a hash in their name are immutable. */
function setCacheHeader(path: string, context: Context) {
  if (/[.-][0-9a-f]{32}\./.test(path)) cacheFor(365 * ONE_DAY)(path, context);
  else context.header('Cache-Control', 'no-cache');
}
