import { useSyncMarketingProfile } from './useSyncMarketingProfile';
import { useRefreshShipments } from './useRefreshShipments';

export function useHomeBackgroundSync() {
  useRefreshShipments();
  useSyncMarketingProfile();
}
