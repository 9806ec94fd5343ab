import { serve } from '@hono/node-server';

import { createBackend } from './app';

const backend = createBackend();

serve(
  { fetch: (request) => backend.fetch(request), port: Number(process.env.PORT ?? 4010) },
  ({ port }) => console.log(`The shop is open at http://localhost:${port}`),
);
