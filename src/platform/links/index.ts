import { Linking } from 'react-native';

import { isAppLink, isExternalAppLink, isNavigableLink, isWebPage } from './schemes';

export { isWebPage } from './schemes';

/** Links that lead into the app, and out of it. */
export const links = {
  /** The one that started this run. */
  async getInitialLink() {
    const link = await Linking.getInitialURL();
    return link && isNavigableLink(link) ? link : null;
  },

  watch(onLink: (link: string) => void) {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      if (isNavigableLink(url)) onLink(url);
    });
    return () => subscription.remove();
  },

  /**
   * The store, the dialler, a page in the phone's browser or in the app. Tells whether it could be
   * opened.
   */
  async open(link: string) {
    if (!isWebPage(link) && !isExternalAppLink(link) && !isAppLink(link)) return false;
    return Linking.openURL(link).then(
      () => true,
      () => false,
    );
  },
};
