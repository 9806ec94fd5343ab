import type { CartItemGroup } from '#/core/records/cart';

interface ComboAvailableProps {
  comboData: CartItemGroup;
  canAddMore?: boolean | null;
}

export function ComboAvailable(_props: ComboAvailableProps) {
  return null;
}
