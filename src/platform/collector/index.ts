import { appState } from '#/platform/appState';
import { buildSettings } from '#/platform/buildSettings';
import { installationId } from '#/platform/installation';

type Party = 'analytics' | 'attribution' | 'crash' | 'marketing' | 'push';

const { COLLECT_URL, TRACKING_URL } = buildSettings;

/** iPhones let nothing through to where adverts come from, unless the shopper allows it. */
const addresses: Record<Party, string> = {
  analytics: COLLECT_URL,
  attribution: TRACKING_URL,
  crash: COLLECT_URL,
  marketing: TRACKING_URL,
  push: COLLECT_URL,
};

const DELAY_MS = 1000;
const MOST_KEPT = 200;

const waiting = new Map<Party, string[]>();
let timer: ReturnType<typeof setTimeout> | undefined;

/**
 * Hands a record to the party that collects it: soon, together with others, and without the caller
 * ever noticing. What cannot be delivered goes along with the next record.
 */
export function queueRecord(recipient: Party, record: object) {
  try {
    keep(recipient, [
      ...(waiting.get(recipient) ?? []),
      JSON.stringify({ ...record, at: Date.now() }),
    ]);
    timer ??= setTimeout(deliver, DELAY_MS);
  } catch {
    // A record that cannot be written down cannot be sent.
  }
}

async function deliver() {
  clearTimeout(timer);
  timer = undefined;
  const installation = await installationId().catch(() => '');
  for (const [party, records] of waiting) {
    waiting.delete(party);
    const body = `{"installation":"${installation}","records":[${records.join()}]}`;
    fetch(`${addresses[party]}/${party}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body,
      // Browsers finish small requests only once a page is gone, and refuse to try with large ones.
      keepalive: body.length < 20_000,
    }).catch(() => keep(party, [...records, ...(waiting.get(party) ?? [])]));
  }
}

function keep(party: Party, records: string[]) {
  waiting.set(party, records.slice(-MOST_KEPT));
}

// In the background the app may be ended at any time.
appState.watch(() => {
  if (appState.current() !== 'active') void deliver();
});
