import NetInfo from '@react-native-community/netinfo';

let isConnected: boolean | null = null;

export const network = {
  /**
   * Null until the connection has been checked. Android’s `isInternetReachable` isn’t reliable: it can be false behind
   * a VPN although requests succeed.
   */
  isConnected: () => isConnected,

  /** Checks the connection again, and notifies subscribers. */
  check: () => void NetInfo.refresh(),

  subscribe: (onChange: () => void) =>
    NetInfo.addEventListener((newState) => {
      ({ isConnected } = newState);
      onChange();
    }),
};
