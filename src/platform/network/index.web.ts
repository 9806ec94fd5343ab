export const network = {
  isConnected: (): boolean | null => navigator.onLine,

  /** Browsers update `navigator.onLine` themselves. */
  check() {},

  subscribe(onChange: () => void) {
    window.addEventListener('online', onChange);
    window.addEventListener('offline', onChange);
    return () => {
      window.removeEventListener('online', onChange);
      window.removeEventListener('offline', onChange);
    };
  },
};
