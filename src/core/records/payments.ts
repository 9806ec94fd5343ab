/** The card provider's answer: which banks let a card pay in instalments. */
export interface InstallmentsDocument {
  installment_detail?: { issuer_detail?: InstallmentIssuer[] };
  /** Written by the app: the total that the plans pay off. */
  total?: number;
}

export interface InstallmentIssuer {
  issuer_code?: string;
  issuer_name_en?: string;
  issuer_name_ar?: string;
  issuer_logo_en?: string;
  issuer_logo_ar?: string;
  terms_and_condition_en?: string;
  terms_and_condition_ar?: string;
  /** The first six digits of the issuer's cards. */
  bins?: { bin?: string }[];
  plan_details?: InstallmentPlan[];
}

export interface InstallmentPlan {
  plan_code: string;
  number_of_installment?: number;
  currency_code?: string;
  amountPerMonth?: number | string;
  fees_type?: 'Percentage' | 'Fixed';
  /** Fees are in hundredths of a percent or of the currency. */
  fee_display_value?: number;
  processing_fees_type?: 'Percentage' | 'Fixed';
  processing_fees_amount?: number;
}
