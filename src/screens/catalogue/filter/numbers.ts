import { money } from '#/core/format';
import { useAppSelector } from '#/core/store';

const inLists = { atCheckout: false };

/** How a number of a facet is written: prices have their currency. */
export function useNumberText(facet: string) {
  const currency = useAppSelector(({ auth }) => auth.currency);
  return (value: number) => (facet === 'price' ? money(currency, value, inLists) : String(value));
}
