import { readFileSync } from 'node:fs';

import { Hono } from 'hono';
import { proxy } from 'hono/proxy';

import { createBackend } from '../backend/app';
import { startServer } from '../backend/server';
import { packageAssets } from './build';

const { PORT, METRO_PORT, BACKEND_URL } = process.env;
const metro = `http://localhost:${METRO_PORT}`;

/** Serves the package assets, and everything else from Metro. */
const app = new Hono();
for (const [name, file] of Object.entries(packageAssets)) {
  const type = name.endsWith('.js') ? 'text/javascript' : 'application/wasm';
  app.get(`/${name}`, ({ body }) =>
    body(readFileSync(file), { headers: { 'content-type': type } }),
  );
}
app.all('*', ({ req }) => {
  const { pathname, search } = new URL(req.url);
  // With the request’s signal, closing a page while it loads would log an error.
  return proxy(`${metro}${pathname}${search}`, { raw: req.raw, signal: null });
});

async function start() {
  while (!(await fetch(`${metro}/status`).catch(() => undefined))) {
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  await startServer(createBackend({ log: console.log }), Number(PORT), app);
  console.log(
    `The app runs at ${BACKEND_URL}. Sent emails and text messages: ${BACKEND_URL}/outbox`,
  );
}

void start();
