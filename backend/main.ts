import { createBackend } from './app';
import { openSite } from './site';

const backend = createBackend({ log: console.log });

void openSite(backend, Number(process.env.PORT ?? 4010)).then(({ address }) =>
  console.log(`The shop is open at ${address}. Codes it sends: ${address}/outbox`),
);
