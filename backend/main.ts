/*
 * Starts the backend with console logging, on the port in `PORT` or else 4010.
 */
import { createBackend } from './app';
import { startServer } from './server';

const backend = createBackend({ log: console.log });

void startServer(backend, Number(process.env.PORT ?? 4010)).then(({ address }) =>
  console.log(`The app runs at ${address}. Sent emails and text messages: ${address}/outbox`),
);
