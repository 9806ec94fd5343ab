import { buildSettings } from '#/platform/buildSettings';
import { http } from '#/platform/http';

type Values = Record<string, string>;

let timeoutMs = 60_000;
let maxAgeMs = 12 * 60 * 60 * 1000;

let defaults: Values = {};
let fetched: Values = {};
let active: Values = {};
let fetchedAt = -Infinity;

/** Settings that can be changed without a release. Fetched values only apply after activation. */
export const remoteConfig = {
  configure(settings: { fetchTimeoutMs: number; minimumFetchIntervalMs: number }) {
    timeoutMs = settings.fetchTimeoutMs;
    maxAgeMs = settings.minimumFetchIntervalMs;
  },

  setDefaults(values: Values) {
    defaults = values;
  },

  async fetch(cacheMs = maxAgeMs) {
    if (Date.now() - fetchedAt < cacheMs) return;
    fetched = await http<Values>(buildSettings.REMOTE_CONFIG_URL, '', { timeoutMs });
    fetchedAt = Date.now();
  },

  async fetchAndActivate() {
    await remoteConfig.fetch();
    active = fetched;
  },

  all: (): Values => ({ ...defaults, ...active }),
};
