import { formatMoney } from '#/core/format';

/** A buy-now-pay-later provider from the settings. */
export interface BnplProviderConfig {
  id: string;
  show?: boolean;
  orderNo?: number;
  /** The cart mentions paying later if its total is within the limits of a provider. */
  minLimit?: number;
  maxLimit?: number;
  noOfInstallments?: number;
  /** "${amount}" is replaced by the amount of an instalment. */
  header?: string;
  headerColor?: string;
  color?: string;
  svgIcon?: string;
  /** A bitmap logo, used instead of `svgIcon`. */
  useNonSvgImg?: string;
  steps?: { description?: string; icon?: string }[];
  footer?: string;
  useThisInPlaceOrderScreen?: boolean;
}

export interface Amount {
  total: number;
  currency?: string | null;
}

/** "4 payments of AED 250". The amount is 0 if the number of instalments is missing. */
export function formatPayLaterHeader(
  { header = '', noOfInstallments }: Partial<BnplProviderConfig>,
  { total, currency }: Amount,
): string {
  const instalment = noOfInstallments ? total / noOfInstallments : 0;
  return header.replace('${amount}', () => formatMoney(currency, instalment));
}
