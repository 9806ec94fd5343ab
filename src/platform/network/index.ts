import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';

let state: Pick<NetInfoState, 'isConnected' | 'isInternetReachable'> = {
  isConnected: null,
  isInternetReachable: null,
};

/** Values are null until the connection has been checked. */
export const network = {
  isConnected: () => state.isConnected,
  isInternetReachable: () => state.isInternetReachable,

  /** Checks the connection again, and notifies subscribers. */
  check: () => void NetInfo.refresh(),

  subscribe: (onChange: () => void) =>
    NetInfo.addEventListener((newState) => {
      state = newState;
      onChange();
    }),
};
