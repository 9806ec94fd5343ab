import { serve } from '@hono/node-server';

import { createBackend } from './app';

const { fetch } = createBackend();

serve({ fetch, port: Number(process.env.PORT ?? 4010) }, ({ port }) =>
  console.log(`The shop is open at http://localhost:${port}`),
);
