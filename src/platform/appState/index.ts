import { AppState } from 'react-native';

/** `current` returns "active" while the app is in the foreground. */
export const appState = {
  current: () => AppState.currentState,

  subscribe(onChange: () => void) {
    const subscription = AppState.addEventListener('change', onChange);
    return () => subscription.remove();
  },

  /** Runs the task on launch and whenever the app returns to the foreground. */
  onForeground(task: () => void) {
    const check = () => {
      if (appState.current() === 'active') task();
    };
    check();
    return appState.subscribe(check);
  },
};
