import { moneyInList } from '#/core/format';
import { useAppSelector } from '#/core/store';

/** How a number of a facet is written: prices have their currency. */
export function useNumberText(facet: string) {
  const currency = useAppSelector(({ auth }) => auth.currency);
  return (value: number) => (facet === 'price' ? moneyInList(currency, value) : String(value));
}
