import { PdpScreen } from '#/screens/product/PdpScreen';

import { lazyLoad } from './lazyLoad';

const GiftCardPage = lazyLoad(() =>
  import('#/screens/checkout/giftCard/GiftCardDetails').then((file) => file.GiftCardDetails),
);

export const ProductScreen = () => <PdpScreen GiftCardPage={GiftCardPage} />;
