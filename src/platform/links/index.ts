import { Linking } from 'react-native';

import { isAppLink, isExternalAppLink, isNavigableLink, isWebPage } from './schemes';

export { isPaymentReturn } from './paymentReturn';
export { isWebPage, toAppLink } from './schemes';

/** Incoming deep links, and links to other apps. */
export const links = {
  /** The link that launched the app. */
  async getInitialLink() {
    const link = await Linking.getInitialURL();
    return link && isNavigableLink(link) ? link : null;
  },

  addListener(onLink: (link: string) => void) {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      if (isNavigableLink(url)) onLink(url);
    });
    return () => subscription.remove();
  },

  /** Opens a web page, another app or a deep link. Returns false if that failed. */
  async open(link: string) {
    if (!isWebPage(link) && !isExternalAppLink(link) && !isAppLink(link)) return false;
    return Linking.openURL(link).then(
      () => true,
      () => false,
    );
  },
};
