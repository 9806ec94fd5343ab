import { AppState } from 'react-native';

/** "active" while the app is in front. */
export const appState = {
  current: () => AppState.currentState,

  watch(onChange: () => void) {
    const subscription = AppState.addEventListener('change', onChange);
    return () => subscription.remove();
  },
};
