import { formatMoney } from '#/core/format';

/** Who lets shoppers pay in parts, as the settings tell it. */
export interface BnplProviderConfig {
  id: string;
  show?: boolean;
  orderNo?: number;
  /** The cart tells of pay-later while its amount lies in the range of some provider. */
  minLimit?: number;
  maxLimit?: number;
  noOfInstallments?: number;
  /** "${amount}" in it stands for one part. */
  header?: string;
  headerColor?: string;
  color?: string;
  svgIcon?: string;
  /** A logo that is no drawing, in place of `svgIcon`. */
  useNonSvgImg?: string;
  steps?: { description?: string; icon?: string }[];
  footer?: string;
  useThisInPlaceOrderScreen?: boolean;
}

export interface Amount {
  total: number;
  currency?: string | null;
}

/** "4 payments of AED 250"; of nothing where the settings do not tell into how many parts. */
export function formatPayLaterHeader(
  { header = '', noOfInstallments }: Partial<BnplProviderConfig>,
  { total, currency }: Amount,
): string {
  const part = noOfInstallments ? total / noOfInstallments : 0;
  return header.replace('${amount}', () => formatMoney(currency, part));
}
