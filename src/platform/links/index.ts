import { Linking } from 'react-native';

/** Links that lead into the app, and out of it. */
export const links = {
  /** The one that started this run. */
  launchLink: () => Linking.getInitialURL(),

  watch(onLink: (link: string) => void) {
    const subscription = Linking.addEventListener('url', ({ url }) => onLink(url));
    return () => subscription.remove();
  },

  /** Phones answer only for the kinds of links that the app's settings name. */
  canOpen: (link: string) => Linking.canOpenURL(link),

  /** Web pages, the store, the dialler. Tells whether something could open it. */
  open: (link: string) =>
    Linking.openURL(link).then(
      () => true,
      () => false,
    ),
};
