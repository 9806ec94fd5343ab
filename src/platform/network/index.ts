import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';

let latest: Pick<NetInfoState, 'isConnected' | 'isInternetReachable'> = {
  isConnected: null,
  isInternetReachable: null,
};

/** Answers are null until the device has found out. */
export const network = {
  isConnected: () => latest.isConnected,
  isInternetReachable: () => latest.isInternetReachable,

  /** Finds out anew; whoever watches hears of it. */
  check: () => void NetInfo.refresh(),

  watch: (onChange: () => void) =>
    NetInfo.addEventListener((state) => {
      latest = state;
      onChange();
    }),
};
