import type { InstallmentIssuer } from '#/core/records/payments';
import { useAppSelector } from '#/core/store';

/** The first six digits, which identify the bank. */
export const getCardBin = (cardNumber: string): string | undefined =>
  /^\d{6}/.exec(cardNumber.replace(/\s/g, ''))?.[0];

/** Cards are valid until the end of their expiry month, given as "2709". */
export function isCardExpired(expiry?: string | null): boolean {
  const [, year, month] = /^(\d\d)(\d\d)$/.exec(expiry ?? '') ?? [];
  return !!year && Date.now() >= new Date(2000 + Number(year), Number(month)).getTime();
}

/** The bank that offers instalments for a card, identified by its first six digits. */
export function useInstallmentIssuer(cardNumber: string): InstallmentIssuer | undefined {
  const plans = useAppSelector((state) => state.cart.payfortInstallments);
  const bin = getCardBin(cardNumber);
  const issuer = plans?.installment_detail?.issuer_detail?.find(({ bins }) =>
    bins?.some((issuerBin) => bin && issuerBin.bin === bin),
  );
  return issuer?.plan_details?.length ? issuer : undefined;
}
