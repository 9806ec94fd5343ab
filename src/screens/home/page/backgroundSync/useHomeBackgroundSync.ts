import { useSyncMarketingProfile } from './useSyncMarketingProfile';
import { useRefreshShipments } from './useRefreshShipments';

/** What the home tab keeps fresh, for as long as the tabs are open. */
export function useHomeBackgroundSync() {
  useRefreshShipments();
  useSyncMarketingProfile();
}
