import type {
  InstallmentIssuer,
  InstallmentPlan,
  InstallmentsDocument,
} from '#/core/records/payments';

/** A bank that offers instalment plans. */
interface Bank {
  code: string;
  en: string;
  ar: string;
  colour: string;
  /** The first six digits of its cards. */
  bins: string[];
  plans: Plan[];
}

interface Plan {
  months: number;
  /** Interest on the full amount, in hundredths of a per cent. */
  interest: number;
  /** One-off processing fee, in hundredths of the currency. */
  fee: number;
}

export const banks: Bank[] = [
  {
    code: 'pearl',
    en: 'Pearl Bank',
    ar: 'بنك اللؤلؤ',
    colour: '#1F5673',
    bins: ['411111', '400555'],
    plans: [
      { months: 3, interest: 0, fee: 0 },
      { months: 6, interest: 0, fee: 4900 },
      { months: 12, interest: 150, fee: 4900 },
    ],
  },
  {
    code: 'dunes',
    en: 'Dunes Bank',
    ar: 'بنك الكثبان',
    colour: '#8A4B2D',
    bins: ['512345'],
    plans: [
      { months: 6, interest: 100, fee: 0 },
      { months: 12, interest: 250, fee: 0 },
    ],
  },
];

/**
 * The payment gateway’s list of plans, for an amount in hundredths of the currency. `origin` is the
 * base URL of logos and terms.
 */
export const instalmentsFor = (
  amount: number,
  currency: string,
  origin: string,
): InstallmentsDocument => ({
  installment_detail: {
    issuer_detail: banks.map((bank): InstallmentIssuer => ({
      issuer_code: bank.code,
      issuer_name_en: bank.en,
      issuer_name_ar: bank.ar,
      issuer_logo_en: `${origin}/payments/banks/${bank.code}/en.svg`,
      issuer_logo_ar: `${origin}/payments/banks/${bank.code}/ar.svg`,
      terms_and_condition_en: `${origin}/payments/banks/${bank.code}/terms?language=en`,
      terms_and_condition_ar: `${origin}/payments/banks/${bank.code}/terms?language=ar`,
      bins: bank.bins.map((bin) => ({ bin })),
      plan_details: bank.plans.map((plan) => toPlan(plan, bank, amount, currency)),
    })),
  },
});

const toPlan = (
  { months, interest, fee }: Plan,
  { code }: Bank,
  amount: number,
  currency: string,
): InstallmentPlan => ({
  plan_code: `${code}-${months}`,
  number_of_installment: months,
  currency_code: currency,
  amountPerMonth: (Math.ceil((amount * (1 + interest / 10_000)) / months) / 100).toFixed(2),
  fees_type: 'Percentage',
  fee_display_value: interest,
  ...(fee > 0 && { processing_fees_type: 'Fixed', processing_fees_amount: fee }),
});
