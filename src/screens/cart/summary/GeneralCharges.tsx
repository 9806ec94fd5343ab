import { AmountRow, palette } from '#/components';
import { formatDeduction, formatMoney } from '#/core/format';

interface GeneralChargesProps {
  label: string;
  amount?: number | string | null;
  currency?: string | null;
  /** The amount is deducted from the total. */
  type?: 'redeem';
}

/** Renders nothing if the amount is 0. */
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
