/** The card provider’s instalment plans by issuing bank. */
export interface InstallmentsDocument {
  installment_detail?: { issuer_detail?: InstallmentIssuer[] };
  /** Added by the app: the amount that the plans were calculated for. */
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
  /** The first six digits of the issuer’s cards. */
  bins?: { bin?: string }[];
  plan_details?: InstallmentPlan[];
}

export interface InstallmentPlan {
  plan_code: string;
  number_of_installment?: number;
  currency_code?: string;
  amountPerMonth?: number | string;
  fees_type?: 'Percentage' | 'Fixed';
  /** Fees are in hundredths: of a percent, or of the currency unit. */
  fee_display_value?: number;
  processing_fees_type?: 'Percentage' | 'Fixed';
  processing_fees_amount?: number;
}
