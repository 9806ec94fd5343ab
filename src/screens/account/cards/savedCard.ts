import type { InstallmentIssuer } from '#/core/records/payments';
import { useAppSelector } from '#/core/store';

/** The first six digits tell the bank. */
export const getCardBin = (cardNumber: string): string | undefined =>
  /^\d{6}/.exec(cardNumber.replace(/\s/g, ''))?.[0];

/** A saved card is good until the end of the month on it: "2709". */
export function isCardExpired(expiry?: string | null): boolean {
  const [, year, month] = /^(\d\d)(\d\d)$/.exec(expiry ?? '') ?? [];
  return !!year && Date.now() >= new Date(2000 + Number(year), Number(month)).getTime();
}

/** The bank that lets a card be paid off month by month, known by its first digits. */
export function useInstallmentIssuer(cardNumber: string): InstallmentIssuer | undefined {
  const plans = useAppSelector((state) => state.cart.payfortInstallments);
  const bin = getCardBin(cardNumber);
  const issuer = plans?.installment_detail?.issuer_detail?.find(({ bins }) =>
    bins?.some((each) => bin && each.bin === bin),
  );
  return issuer?.plan_details?.length ? issuer : undefined;
}
