/**
 * The shop to work on, on one address: what is saved of the app comes into the open page by itself, and
 * what is saved of the local shop opens that anew.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { readdirSync, readFileSync, watch } from 'node:fs';
import type { IncomingMessage } from 'node:http';
import { type AddressInfo, connect, createServer } from 'node:net';
import { join } from 'node:path';
import { createInterface } from 'node:readline';
import type { Duplex } from 'node:stream';

import { Hono } from 'hono';
import { proxy } from 'hono/proxy';

import type { createBackend } from '../backend/app';
import { startServer } from '../backend/server';
import { packageAssets } from './build';

const root = join(__dirname, '..');

async function develop() {
  const metroPort = await freePort();
  const isReady = answers(metroPort);
  const shop = keepFresh();
  const app = appOf(metroPort, isReady);
  const site = await startServer(shop, Number(process.env.PORT ?? 4010), app);
  site.server.on('upgrade', (request, page) => passOn(request, page, metroPort));

  startMetro(metroPort);
  await isReady;
  console.log(`The shop is open at ${site.address}. Codes it sends: ${site.address}/outbox`);
}

/** The local shop, opened anew with each change of its code. */
function keepFresh() {
  let backend = readBackend();
  let timer: NodeJS.Timeout | undefined;

  function reopen() {
    try {
      const { address } = backend.shop;
      backend = readBackend();
      backend.shop.address = address;
      console.log('The local shop is open anew.');
    } catch (error) {
      console.error(error);
    }
  }
  // Editors save in several steps.
  for (const folder of foldersOfBackend()) {
    watch(folder, () => {
      clearTimeout(timer);
      timer = setTimeout(reopen, 100);
    });
  }
  return {
    get shop() {
      return backend.shop;
    },
    handle: (request: Request) => backend.handle(request),
  };
}

function readBackend(): ReturnType<typeof createBackend> {
  for (const file of Object.keys(require.cache)) {
    if (!file.includes('node_modules')) delete require.cache[file];
  }
  return require('../backend/app').createBackend({ log: console.log });
}

/** Watched one by one: a watch of the whole tree loses files that an editor has put in place anew. */
function foldersOfBackend(): string[] {
  const backend = join(root, 'backend');
  const folders = readdirSync(backend, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isDirectory())
    .map((entry) => join(entry.parentPath, entry.name));
  return [backend, ...folders.filter((folder) => !/backend.(media|studio)/.test(folder))];
}

/** What Metro makes of the app, once it is ready, and the files that a build would put beside it. */
function appOf(metroPort: number, isReady: Promise<void>) {
  const app = new Hono();
  for (const [name, file] of Object.entries(packageAssets)) {
    const type = name.endsWith('.js') ? 'text/javascript' : 'application/wasm';
    app.get(`/${name}`, ({ body }) =>
      body(readFileSync(file), { headers: { 'content-type': type } }),
    );
  }
  app.all('*', async ({ req }) => {
    await isReady;
    const { pathname, search } = new URL(req.url);
    return proxy(`http://localhost:${metroPort}${pathname}${search}`, req);
  });
  return app;
}

/** Metro tells open pages by web socket what was saved. */
function passOn({ url, rawHeaders }: IncomingMessage, page: Duplex, metroPort: number) {
  const metro = connect(metroPort, 'localhost');
  const headers = rawHeaders.map((part, place) => (place % 2 ? `${part}\r\n` : `${part}: `));
  metro.write(`GET ${url} HTTP/1.1\r\n${headers.join('')}\r\n`);
  page.pipe(metro).pipe(page);
  page.on('error', () => metro.destroy());
  metro.on('error', () => page.destroy());
}

function startMetro(port: number) {
  const expo = join(root, 'node_modules/expo/bin/cli');
  const metro = spawn(process.execPath, [expo, 'start', '--localhost', '--port', `${port}`], {
    cwd: root,
    stdio: ['ignore', 'pipe', 'inherit'],
    // It would watch no files where `CI` is set.
    env: { ...process.env, CI: 'false', EXPO_OFFLINE: '1', EXPO_UNSTABLE_HEADLESS: '1' },
  });
  createInterface(metro.stdout).on('line', (line) => {
    // There is no shop at its own address.
    if (!line.includes(`:${port}`)) console.log(line);
  });
  metro.on('exit', (code) => process.exit(code ?? 1));
  process.on('exit', () => metro.kill());
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit());
}

async function answers(port: number) {
  while (!(await fetch(`http://localhost:${port}/status`).catch(() => undefined))) {
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
}

async function freePort() {
  const server = createServer().listen(0);
  await once(server, 'listening');
  const { port } = server.address() as AddressInfo;
  server.close();
  return port;
}

void develop();
