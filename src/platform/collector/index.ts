import { appState } from '#/platform/appState';
import { buildSettings } from '#/platform/buildSettings';
import { installationId } from '#/platform/installation';

type Recipient = 'analytics' | 'attribution' | 'crash' | 'marketing' | 'push';

const { COLLECT_URL, TRACKING_URL } = buildSettings;

/** iOS blocks `TRACKING_URL` unless the customer allows tracking. */
const baseUrls: Record<Recipient, string> = {
  analytics: COLLECT_URL,
  attribution: TRACKING_URL,
  crash: COLLECT_URL,
  marketing: TRACKING_URL,
  push: COLLECT_URL,
};

const DELAY_MS = 1000;
const MAX_QUEUED = 200;

const queues = new Map<Recipient, string[]>();
let timer: ReturnType<typeof setTimeout> | undefined;

/** Sends a record with the next batch. Never throws. Failed batches are sent again with the next one. */
export function queueRecord(recipient: Recipient, record: object) {
  try {
    setQueue(recipient, [
      ...(queues.get(recipient) ?? []),
      JSON.stringify({ ...record, at: Date.now() }),
    ]);
    timer ??= setTimeout(sendAll, DELAY_MS);
  } catch {
    // The record can’t be serialised.
  }
}

async function sendAll() {
  clearTimeout(timer);
  timer = undefined;
  const installation = await installationId().catch(() => '');
  for (const [recipient, records] of queues) {
    queues.delete(recipient);
    const body = `{"installation":"${installation}","records":[${records.join()}]}`;
    fetch(`${baseUrls[recipient]}/${recipient}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body,
      // Completes the request after the page is closed. Browsers reject it for larger bodies.
      keepalive: body.length < 20_000,
    }).catch(() => setQueue(recipient, [...records, ...(queues.get(recipient) ?? [])]));
  }
}

function setQueue(recipient: Recipient, records: string[]) {
  queues.set(recipient, records.slice(-MAX_QUEUED));
}

// The system may kill the app in the background.
appState.subscribe(() => {
  if (appState.current() !== 'active') void sendAll();
});
