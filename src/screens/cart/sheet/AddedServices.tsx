import { findCartItem } from '#/core/cart';
import { PDP_INSTALLATION_OPTIONS } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import type { CartItem } from '#/core/records/cart';
import { errorToast } from '#/core/report';
import { type ByCountry, useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import { PdpInstallationOptions } from '#/screens/product/installation/PdpInstallationOptions';
import { type Service, getServicesInCart } from '#/screens/product/installation/services';

import { changeServices } from '../lines/services/changeServices';

const configDefaults = { enableInstallationUIInPopup: {} as ByCountry<boolean> };

/** Offers services for the product that was just added. Each selection is saved immediately. */
export function AddedServices({ sku }: { sku?: string | null }) {
  const line = useAppSelector(({ cart }) => findCartItem(cart.cartData, sku));
  const country = useAppSelector(({ auth }) => auth.country);
  const { enableInstallationUIInPopup } = useConfig(
    SCREEN_NAME_PDP,
    PDP_INSTALLATION_OPTIONS,
    configDefaults,
  );
  const product = line?.product;
  // Grass carpets offer services on their product page, where the size is entered.
  const isShown =
    enableInstallationUIInPopup[country] &&
    product?.installationOptions?.length &&
    product.customizedOptions?.customizedCategory !== 'grasscarpet';
  return line && isShown ? <Services line={line} product={product} /> : null;
}

const defaults = { installationAdditionError: 'Installation not added' };

interface ServicesProps {
  line: CartItem;
  product: NonNullable<CartItem['product']>;
}

function Services({ line, product }: ServicesProps) {
  const { installationAdditionError } = useTexts(
    SCREEN_NAME_PDP,
    PDP_INSTALLATION_OPTIONS,
    defaults,
  );
  const [isBusy, change] = useAsyncAction(async (services: Service[]) => {
    const { success } = await changeServices(line, services);
    if (!success) errorToast(installationAdditionError);
  });
  return (
    <PdpInstallationOptions
      product={product}
      currency={product.defaultPrice?.currency}
      quantity={line.qty ?? 0}
      selected={getServicesInCart(product, line)}
      onChange={change}
      isBusy={isBusy}
    />
  );
}
