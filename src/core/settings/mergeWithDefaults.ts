import { device } from '#/platform/device';

import { isRecord } from './resolve';

const overlaid = new WeakMap<object, WeakMap<object, object>>();

/**
 * Delivered values laid over defaults. The same two records give the same result, so a screen is
 * drawn again only when its settings have changed.
 */
export function mergeWithDefaults<Defaults extends object>(
  defaults: Defaults,
  delivered: unknown,
): Defaults {
  if (!isRecord(delivered)) return defaults;
  let results = overlaid.get(delivered);
  if (!results) overlaid.set(delivered, (results = new WeakMap()));
  let result = results.get(defaults);
  if (!result) {
    result = { ...delivered };
    for (const [key, fallback] of Object.entries(defaults)) {
      (result as Record<string, unknown>)[key] = likeDefault(delivered[key], fallback);
    }
    results.set(defaults, result);
  }
  return result as Defaults;
}

/** A value of another kind than its default would break the drawing: the default stands. */
function likeDefault(delivered: unknown, fallback: unknown): unknown {
  const value = isRecord(fallback) ? delivered : selectForPlatform(delivered);
  if (value === undefined || value === null) return fallback;
  if (fallback === undefined || fallback === null) return value;
  if (typeof fallback === 'string' && typeof value === 'number') return String(value);
  if (typeof fallback === 'number' && typeof value === 'string') {
    return value.trim() === '' || Number.isNaN(Number(value)) ? fallback : Number(value);
  }
  const sameKind =
    typeof value === typeof fallback && Array.isArray(value) === Array.isArray(fallback);
  return sameKind ? value : fallback;
}

/** Of a value told for "ios" and "android" apart, the one that counts here. */
export function selectForPlatform(value: unknown): unknown {
  return isRecord(value) && ('ios' in value || 'android' in value) ? value[device.os] : value;
}
