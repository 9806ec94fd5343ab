/**
 * Development server for the web app and the local backend on one port. Updates open pages when the
 * app’s code changes, and restarts the local backend when its code changes.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, type FSWatcher, readdirSync, readFileSync, watch } from 'node:fs';
import type { IncomingMessage } from 'node:http';
import { type AddressInfo, connect, createServer } from 'node:net';
import { dirname, join } from 'node:path';
import { createInterface } from 'node:readline';
import type { Duplex } from 'node:stream';

import { Hono } from 'hono';
import { proxy } from 'hono/proxy';

import type { createBackend } from '../backend/app';
import { startServer } from '../backend/server';
import { packageAssets } from './build';

const root = join(__dirname, '..');
const backendFolder = join(root, 'backend');

async function develop() {
  const metroPort = await getFreePort();
  const isReady = waitForServer(metroPort);
  const backend = createReloadingBackend();
  const app = createApp(metroPort, isReady);
  const port = Number(process.env.PORT ?? 4010);
  const { address, server } = await startServer(backend, port, app);
  server.on('upgrade', (request, socket) => proxyWebSocket(request, socket, metroPort));

  startMetro(metroPort);
  await isReady;
  console.log(`Running at ${address}. Sent emails and text messages: ${address}/outbox`);
}

function createReloadingBackend() {
  let backend = loadBackend();
  let timer: NodeJS.Timeout | undefined;
  const watchers = new Map<string, FSWatcher>();

  function reload() {
    try {
      const { address } = backend.shop;
      backend = loadBackend();
      backend.shop.address = address;
      console.log('Restarted the local backend.');
    } catch (error) {
      console.error(error);
    }
    watchFolders();
  }

  /** Repeated after each change, because folders may have been added or replaced. */
  function watchFolders() {
    for (const [folder, watcher] of watchers) {
      if (existsSync(folder)) continue;
      watcher.close();
      watchers.delete(folder);
    }
    const folders = new Set([...listBackendFolders(), ...[...loadedFiles].map(dirname)]);
    for (const folder of folders) {
      if (watchers.has(folder) || !existsSync(folder)) continue;
      watchers.set(
        folder,
        watch(folder, (_, name) => {
          const file = join(folder, name ?? '');
          if (!file.startsWith(backendFolder) && !loadedFiles.has(file)) return;
          // Debounced, because editors save in several steps.
          clearTimeout(timer);
          timer = setTimeout(reload, 100);
        }),
      );
    }
  }
  watchFolders();
  return {
    get shop() {
      return backend.shop;
    },
    handle: (request: Request) => backend.handle(request),
  };
}

/** The backend’s modules, some of which are in `src/`. Includes those that failed to reload. */
const loadedFiles = new Set<string>();

function loadBackend(): ReturnType<typeof createBackend> {
  for (const file of listLoadedFiles()) delete require.cache[file];
  const backend = require('../backend/app').createBackend({ log: console.log });
  for (const file of listLoadedFiles()) loadedFiles.add(file);
  return backend;
}

const listLoadedFiles = () =>
  Object.keys(require.cache).filter((file) => !file.includes('node_modules'));

/** Folders are watched individually: a recursive watcher loses files that an editor replaces. */
function listBackendFolders(): string[] {
  const folders = readdirSync(backendFolder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isDirectory())
    .map((entry) => join(entry.parentPath, entry.name));
  return [backendFolder, ...folders.filter((folder) => !/backend.media/.test(folder))];
}

/** Serves the package assets, and everything else from Metro. */
function createApp(metroPort: number, isReady: Promise<void>) {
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
    // With the request’s signal, closing a page while it loads would log an error.
    return proxy(`http://localhost:${metroPort}${pathname}${search}`, {
      raw: req.raw,
      signal: null,
    });
  });
  return app;
}

/** Metro sends hot reloads through a web socket. */
function proxyWebSocket({ url, rawHeaders }: IncomingMessage, socket: Duplex, metroPort: number) {
  const metro = connect(metroPort, 'localhost');
  const headers = rawHeaders.map((part, index) => (index % 2 ? `${part}\r\n` : `${part}: `));
  metro.write(`GET ${url} HTTP/1.1\r\n${headers.join('')}\r\n`);
  socket.pipe(metro).pipe(socket);
  socket.on('error', () => metro.destroy());
  metro.on('error', () => socket.destroy());
}

function startMetro(port: number) {
  const expo = join(root, 'node_modules/expo/bin/cli');
  const metro = spawn(process.execPath, [expo, 'start', '--localhost', '--port', `${port}`], {
    cwd: root,
    stdio: ['ignore', 'pipe', 'inherit'],
    // Metro doesn’t watch files if `CI` is set.
    env: { ...process.env, CI: 'false', EXPO_OFFLINE: '1', EXPO_UNSTABLE_HEADLESS: '1' },
  });
  createInterface(metro.stdout).on('line', (line) => {
    // Metro’s own URL has no backend.
    if (!line.includes(`:${port}`)) console.log(line);
  });
  metro.on('exit', (code) => process.exit(code ?? 1));
  process.on('exit', () => metro.kill());
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit());
}

async function waitForServer(port: number) {
  while (!(await fetch(`http://localhost:${port}/status`).catch(() => undefined))) {
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
}

async function getFreePort() {
  const server = createServer().listen(0);
  await once(server, 'listening');
  const { port } = server.address() as AddressInfo;
  server.close();
  return port;
}

void develop();
