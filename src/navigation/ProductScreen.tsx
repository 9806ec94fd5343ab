import { PdpScreen } from '#/screens/product/PdpScreen';

import { later } from './later';

const GiftCardPage = later(() =>
  import('#/screens/checkout/giftCard/GiftCardDetails').then((file) => file.GiftCardDetails),
);

export const ProductScreen = () => <PdpScreen GiftCardPage={GiftCardPage} />;
