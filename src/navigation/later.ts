import { type ComponentType, lazy } from 'react';

import { wait } from '#/core/wait';

/** A screen or sheet that is loaded when it is first opened. */
export const later = <Props extends object>(load: () => Promise<ComponentType<Props>>) =>
  lazy(async () => ({ default: await patiently(load) }));

/** In a browser the connection may be gone for a while: the screen shows its loader until then. */
async function patiently<Loaded>(load: () => Promise<Loaded>): Promise<Loaded> {
  try {
    return await load();
  } catch {
    await wait(2000);
    return patiently(load);
  }
}
