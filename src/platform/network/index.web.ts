export const network = {
  isConnected: (): boolean | null => navigator.onLine,
  isInternetReachable: (): boolean | null => navigator.onLine,

  /** Browsers tell by themselves. */
  check() {},

  watch(onChange: () => void) {
    window.addEventListener('online', onChange);
    window.addEventListener('offline', onChange);
    return () => {
      window.removeEventListener('online', onChange);
      window.removeEventListener('offline', onChange);
    };
  },
};
