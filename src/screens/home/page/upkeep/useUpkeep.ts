import { useFreeGifts } from './useFreeGifts';
import { useMarketing } from './useMarketing';
import { useShipments } from './useShipments';
import { useShopper } from './useShopper';

/** What the home tab keeps fresh for all of the shop, for as long as the tabs are open. */
export function useUpkeep() {
  useShopper();
  useFreeGifts();
  useShipments();
  useMarketing();
}
