/** Parts of names, whatever else belongs to them: `savedCardNo`, `order_token`. */
const secretParts = /card|cvv|cvc|security|token|signature|passw|authorization|additionalInfo/i;
/** Short ones count only as whole words: "shipping" has a "pin" in it. */
const secretWords = /\b(otp|pin)\b/;

const isSecret = (name: string) => secretParts.test(name) || secretWords.test(inWords(name));

const inWords = (name: string) =>
  name
    .replace(/([a-z\d])([A-Z])/g, '$1 $2')
    .replace(/[-_]/g, ' ')
    .toLowerCase();

/** A copy without tokens, codes, passwords and card data, however deep they lie. */
export const redactSecrets = <T>(value: T): T => copy(value, []) as T;

function copy(value: unknown, above: unknown[]): unknown {
  if (typeof value === 'string') return textWithoutSecrets(value);
  if (typeof value === 'number') return isCardNumber(value) ? HIDDEN : value;
  if (typeof value !== 'object' || value === null || value instanceof Date) return value;
  if (above.includes(value)) return undefined;
  const path = [...above, value];
  if (Array.isArray(value)) return value.map((item) => copy(item, path));
  // A failure's name and message are not among its own fields.
  const named = value instanceof Error ? { name: value.name, message: value.message } : {};
  return Object.fromEntries(
    Object.entries({ ...named, ...value })
      .filter(([name]) => !isSecret(name))
      .map(([name, field]) => [textWithoutSecrets(name), copy(field, path)]),
  );
}

const HIDDEN = '[hidden]';
const cardNumber = /\d(?:[ -]?\d){12,18}/g;
const isCardNumber = (value: number) => /^\d{13,19}$/.test(String(value));

/** Texts may be JSON, or addresses with a query. */
function textWithoutSecrets(text: string): string {
  if (/^\s*[[{]/.test(text)) {
    try {
      return JSON.stringify(redactSecrets(JSON.parse(text)));
    } catch {
      // It only looked like JSON.
    }
  }
  return text
    .replace(/([\w-]+)=([^&#\s]+)/g, (field, name) =>
      isSecret(name) ? `${name}=${HIDDEN}` : field,
    )
    .replace(cardNumber, HIDDEN);
}
