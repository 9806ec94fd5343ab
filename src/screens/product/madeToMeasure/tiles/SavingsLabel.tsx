import { palette, VelmoraText } from '#/components';
import { type Price, youSavedLabel } from '#/core/format';

/** "25% OFF - You Saved AED 50" */
export function SavingsLabel({ price, label }: { price: Price; label: string }) {
  const { was: wasPrice, now: nowPrice, currency } = price;
  const text = youSavedLabel({ wasPrice, nowPrice, currency, label });
  if (!text) return null;
  return (
    <VelmoraText variant="T12" mediumText color={palette.green_4}>
      {text}
    </VelmoraText>
  );
}
