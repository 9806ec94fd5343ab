import { AmountRow, palette, TextLink } from '#/components';
import { formatMoney } from '#/core/format';
import type { CartOutput } from '#/core/records/cart';
import { openSheet } from '#/core/sheets';

import { assemblyHandler } from './assemblyHandler';
import { useAssemblyTexts } from './texts';

interface ExtraChargesProps {
  label: string;
  cart: Partial<CartOutput>;
}

export function ExtraCharges({ label, cart }: ExtraChargesProps) {
  const { assemblySubLabel } = useAssemblyTexts();
  const { totalInstallmentCost } = assemblyHandler(cart);
  if (!(totalInstallmentCost > 0)) return null;
  return (
    <AmountRow
      variant="T13"
      label={label}
      value={formatMoney(cart.countryInfo?.currency, totalInstallmentCost)}
    >
      <TextLink
        label={assemblySubLabel}
        accessibilityLabel={`${assemblySubLabel}: ${label}`}
        color={palette.grey_7}
        onPress={() => openSheet('assembly')}
      />
    </AmountRow>
  );
}
