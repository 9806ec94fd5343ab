/*
 * Keeps the documentation in step with `securityHeaders`: each header must appear there as an
 * exact `add_header` line.
 */
import { readFileSync } from 'node:fs';

import { securityHeaders } from './securityHeaders';

test('the documented web server sends the same headers as the local backend', () => {
  const docs = readFileSync('docs/releasing.md', 'utf8');
  for (const [name, value] of Object.entries(securityHeaders))
    expect(docs).toContain(`add_header ${name} "${value}";`);
});
