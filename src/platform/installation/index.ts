import { deviceStore } from '#/platform/deviceStore';
import { randomId } from '#/platform/random/randomId';

let read: Promise<string> | undefined;

/** The number of this installation. It means nothing to anybody else, and goes with the app. */
export const installationId = () => (read ??= readOrMake());

async function readOrMake() {
  await deviceStore.update('installationId', (kept) => kept ?? randomId());
  return (await deviceStore.get('installationId')) ?? '';
}
