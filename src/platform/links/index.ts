import { Linking } from 'react-native';

import { isForApp, isForPhone, isForShopper, isWebPage } from './kinds';

export { isWebPage } from './kinds';

/** Links that lead into the app, and out of it. */
export const links = {
  /** The one that started this run. */
  async launchLink() {
    const link = await Linking.getInitialURL();
    return link && isForShopper(link) ? link : null;
  },

  watch(onLink: (link: string) => void) {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      if (isForShopper(url)) onLink(url);
    });
    return () => subscription.remove();
  },

  /**
   * The store, the dialler, a page in the phone's browser or in the app. Tells whether it could be
   * opened.
   */
  async open(link: string) {
    if (!isWebPage(link) && !isForPhone(link) && !isForApp(link)) return false;
    return Linking.openURL(link).then(
      () => true,
      () => false,
    );
  },
};
