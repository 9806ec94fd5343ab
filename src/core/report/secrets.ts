const secretNames = new Set(
  [
    'token',
    'authToken',
    'guestToken',
    'cartToken',
    'orderToken',
    'accessToken',
    'cardToken',
    'otp',
    'pin',
    'password',
    'oldPassword',
    'newPassword',
    'cardNo',
    'cardNumber',
    'cvv',
    'authorization',
    // A JSON text that can hold the card with which an order is paid.
    'additionalInfo',
  ].map(plainName),
);

/** `order_token` is as secret as `orderToken`. */
function plainName(name: string) {
  return name.replace(/[-_]/g, '').toLowerCase();
}

/** A copy without tokens, codes, passwords and card data, however deep they lie. */
export function withoutSecrets<T>(value: T): T {
  return copy(value, []) as T;
}

function copy(value: unknown, above: unknown[]): unknown {
  if (typeof value !== 'object' || value === null || value instanceof Date) return value;
  if (above.includes(value)) return undefined;
  const path = [...above, value];
  if (Array.isArray(value)) return value.map((item) => copy(item, path));
  // A failure's name and message are not among its own fields.
  const named = value instanceof Error ? { name: value.name, message: value.message } : {};
  return Object.fromEntries(
    Object.entries({ ...named, ...value })
      .filter(([name]) => !secretNames.has(plainName(name)))
      .map(([name, field]) => [name, copy(field, path)]),
  );
}
