import { useMarketing } from './useMarketing';
import { useShipments } from './useShipments';

/** What the home tab keeps fresh, for as long as the tabs are open. */
export function useUpkeep() {
  useShipments();
  useMarketing();
}
