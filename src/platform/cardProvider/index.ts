import { buildSettings } from '#/platform/buildSettings';
import { http } from '#/platform/http';

interface Card {
  number: string;
  month: number;
  /** With four digits. */
  year: number;
  cvv: string;
}

/** Returns a token that the payments gateway can charge instead of the card. */
export async function tokenize({ number, month, year, cvv }: Card, publicKey: string) {
  const { token } = await http<{ token?: string }>(buildSettings.CARD_PROVIDER_URL, '', {
    method: 'POST',
    headers: { Authorization: publicKey },
    body: { type: 'card', number, expiry_month: month, expiry_year: year, cvv },
    timeoutMs: 30_000,
  });
  if (!token) throw new Error('The card provider returned no token');
  return token;
}
