import { deviceStore } from '#/platform/deviceStore';
import { randomId } from '#/platform/random/randomId';

let idPromise: Promise<string> | undefined;

/** A random ID, deleted together with the app. */
export const installationId = () => (idPromise ??= getOrCreateId());

async function getOrCreateId() {
  await deviceStore.update('installationId', (current) => current ?? randomId());
  return (await deviceStore.get('installationId')) ?? '';
}
