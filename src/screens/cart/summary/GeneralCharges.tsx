import { AmountRow, palette } from '#/components';
import { deduction, money } from '#/core/format';

interface GeneralChargesProps {
  label: string;
  amount?: number | string | null;
  currency?: string | null;
  /** What was paid already or saved, in place of what it costs. */
  type?: 'redeem';
}

/** One amount of the order; nothing where there is none. */
export function GeneralCharges({ label, amount, currency, type }: GeneralChargesProps) {
  const value = Number(amount);
  if (!value) return null;
  const isDeduction = type === 'redeem';
  const text = money(currency, isDeduction ? Math.abs(value) : value);
  return (
    <AmountRow
      variant="T13"
      label={label}
      value={isDeduction ? deduction(text) : text}
      color={isDeduction ? palette.green_4 : palette.black}
    />
  );
}
