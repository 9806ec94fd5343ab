import { AppState } from 'react-native';

/** "active" while the app is in front. */
export const appState = {
  current: () => AppState.currentState,

  watch(onChange: () => void) {
    const subscription = AppState.addEventListener('change', onChange);
    return () => subscription.remove();
  },

  /** Does the task each time that the shopper opens the app, or comes back to it. */
  onForeground(task: () => void) {
    const check = () => {
      if (appState.current() === 'active') task();
    };
    check();
    return appState.watch(check);
  },
};
