/**
 * Runs the app with hot reloading, and the local backend, which restarts when its code changes. One port
 * serves both.
 */
import { spawn, type StdioOptions } from 'node:child_process';
import { connect, createServer, type Socket } from 'node:net';
import { createInterface } from 'node:readline';

const port = Number(process.env.PORT ?? 4010);
const backendPort = port + 1;
const metroPort = port + 2;

run('tsx watch --clear-screen=false --include=backend/schema/* scripts/devBackend.ts', {
  PORT: `${backendPort}`,
  METRO_PORT: `${metroPort}`,
  BACKEND_URL: `http://localhost:${port}`,
});

const metro = run(
  `expo start --localhost --port ${metroPort}`,
  // Metro doesn’t watch files if `CI` is set.
  { CI: 'false', EXPO_OFFLINE: '1', EXPO_UNSTABLE_HEADLESS: '1' },
  ['ignore', 'pipe', 'inherit'],
);
createInterface(metro.stdout!).on('line', (line) => {
  // Metro’s own URL has no backend.
  if (!line.includes(`:${metroPort}`)) console.log(line);
});

// Hot reloads use a web socket, which stays open while the backend restarts.
createServer((socket) => {
  socket.once('data', (request: Buffer) => {
    const isWebSocket = /^upgrade: websocket/im.test(request.toString());
    forward(socket, request, isWebSocket ? metroPort : backendPort);
  });
  socket.on('error', () => socket.destroy());
}).listen(port);

/** Waits until the server has started. */
function forward(socket: Socket, request: Buffer, targetPort: number) {
  if (socket.destroyed) return;
  const target = connect(targetPort, 'localhost', () => {
    target.write(request);
    socket.pipe(target).pipe(socket);
    socket.on('close', () => target.destroy());
  });
  target.on('error', (error: NodeJS.ErrnoException) => {
    if (error.code !== 'ECONNREFUSED') socket.destroy();
    else setTimeout(() => forward(socket, request, targetPort), 200);
  });
}

function run(command: string, env: Record<string, string>, stdio: StdioOptions = 'inherit') {
  const [name = '', ...args] = command.split(' ');
  const child = spawn(`node_modules/.bin/${name}`, args, {
    stdio,
    env: { ...process.env, ...env },
  });
  child.on('exit', (code) => process.exit(code ?? 1));
  process.on('exit', () => child.kill());
  return child;
}

for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit());
