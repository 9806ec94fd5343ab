/** Matched anywhere in a name, such as `savedCardNo` or `order_token`. */
const secretParts = /card|cvv|cvc|security|token|signature|passw|authorization|additionalInfo/i;
/** Matched as whole words only: "shipping" contains "pin". */
const secretWords = /\b(otp|pin)\b/;

const isSecret = (name: string) => secretParts.test(name) || secretWords.test(toWords(name));

const toWords = (name: string) =>
  name
    .replace(/([a-z\d])([A-Z])/g, '$1 $2')
    .replace(/[-_]/g, ' ')
    .toLowerCase();

/** Returns a deep copy without tokens, codes, passwords and card data. */
export const redactSecrets = <T>(value: T): T => redact(value, []) as T;

function redact(value: unknown, ancestors: unknown[]): unknown {
  if (typeof value === 'string') return redactText(value);
  if (typeof value === 'number') return isCardNumber(value) ? HIDDEN : value;
  if (typeof value !== 'object' || value === null || value instanceof Date) return value;
  if (ancestors.includes(value)) return undefined;
  const path = [...ancestors, value];
  if (Array.isArray(value)) return value.map((item) => redact(item, path));
  // An error’s name and message aren’t enumerable.
  const errorFields = value instanceof Error ? { name: value.name, message: value.message } : {};
  return Object.fromEntries(
    Object.entries({ ...errorFields, ...value })
      .filter(([name]) => !isSecret(name))
      .map(([name, field]) => [redactText(name), redact(field, path)]),
  );
}

const HIDDEN = '[hidden]';
const cardNumber = /\d(?:[ -]?\d){12,18}/g;
const isCardNumber = (value: number) => /^\d{13,19}$/.test(String(value));

/** Redacts JSON, query strings and card numbers in a text. */
function redactText(text: string): string {
  if (/^\s*[[{]/.test(text)) {
    try {
      return JSON.stringify(redactSecrets(JSON.parse(text)));
    } catch {
      // Not JSON after all
    }
  }
  return text
    .replace(/([\w-]+)=([^&#\s]+)/g, (field, name) =>
      isSecret(name) ? `${name}=${HIDDEN}` : field,
    )
    .replace(cardNumber, HIDDEN);
}
