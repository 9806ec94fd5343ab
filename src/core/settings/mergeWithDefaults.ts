import { device } from '#/platform/device';

import { isRecord } from './resolve';

const cache = new WeakMap<object, WeakMap<object, object>>();

/** Merges delivered values over defaults. Memoised, so that components only render on changes. */
export function mergeWithDefaults<Defaults extends object>(
  defaults: Defaults,
  delivered: unknown,
): Defaults {
  if (!isRecord(delivered)) return defaults;
  let results = cache.get(delivered);
  if (!results) cache.set(delivered, (results = new WeakMap()));
  let result = results.get(defaults);
  if (!result) {
    result = { ...delivered };
    for (const [key, fallback] of Object.entries(defaults)) {
      (result as Record<string, unknown>)[key] = toTypeOfDefault(delivered[key], fallback);
    }
    results.set(defaults, result);
  }
  return result as Defaults;
}

/** Falls back to the default if a delivered value has a different type, which could break the UI. */
function toTypeOfDefault(delivered: unknown, fallback: unknown): unknown {
  const value = isRecord(fallback) ? delivered : selectForPlatform(delivered);
  if (value === undefined || value === null) return fallback;
  if (fallback === undefined || fallback === null) return value;
  if (typeof fallback === 'string' && typeof value === 'number') return String(value);
  if (typeof fallback === 'number' && typeof value === 'string') {
    return value.trim() === '' || Number.isNaN(Number(value)) ? fallback : Number(value);
  }
  const isSameType =
    typeof value === typeof fallback && Array.isArray(value) === Array.isArray(fallback);
  return isSameType ? value : fallback;
}

/** Resolves a value that is specified by platform, such as `{ ios, android }`. */
export function selectForPlatform(value: unknown): unknown {
  return isRecord(value) && ('ios' in value || 'android' in value) ? value[device.os] : value;
}
