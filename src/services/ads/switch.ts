import { PLP_DATA } from '#/core/constants/components';
import { SCREEN_NAME_PLP } from '#/core/constants/screens';
import { readSwitches } from '#/core/settings';

export const sponsoredProductsAreOn = () =>
  readSwitches(SCREEN_NAME_PLP, PLP_DATA, { isEnableSponsoredProducts: false })
    .isEnableSponsoredProducts;
