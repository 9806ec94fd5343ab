import { formatRoundedMoney } from '#/core/format';
import { useAppSelector } from '#/core/store';

/** How a number of a facet is written: prices have their currency. */
export function useFormatFacetValue(facet: string) {
  const currency = useAppSelector(({ auth }) => auth.currency);
  return (value: number) =>
    facet === 'price' ? formatRoundedMoney(currency, value) : String(value);
}
