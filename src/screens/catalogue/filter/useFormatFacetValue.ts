import { formatRoundedMoney } from '#/core/format';
import { useAppSelector } from '#/core/store';

export function useFormatFacetValue(facet: string) {
  const currency = useAppSelector(({ auth }) => auth.currency);
  return (value: number) =>
    facet === 'price' ? formatRoundedMoney(currency, value) : String(value);
}
