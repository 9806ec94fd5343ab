import { AmountRow, palette } from '#/components';
import { formatDeduction, formatMoney } from '#/core/format';

interface GeneralChargesProps {
  label: string;
  amount?: number | string | null;
  currency?: string | null;
  /** An amount that comes off the total. */
  type?: 'redeem';
}

/** One amount of the order; an amount of 0 has no row. */
export function GeneralCharges({ label, amount, currency, type }: GeneralChargesProps) {
  const value = Number(amount);
  if (!value) return null;
  const isDeduction = type === 'redeem';
  const text = formatMoney(currency, isDeduction ? Math.abs(value) : value);
  return (
    <AmountRow
      variant="T13"
      label={label}
      value={isDeduction ? formatDeduction(text) : text}
      color={isDeduction ? palette.green_4 : palette.black}
    />
  );
}
