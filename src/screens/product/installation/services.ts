import type { CartItem } from '#/core/records/cart';

/** A service at the customer’s home, such as assembly. */
export interface Service {
  sku?: string | null;
  name?: string | null;
  price?: number | null;
  /** The unit of the price, such as "m²". */
  uom?: string | null;
  /** False for a flat price. */
  pricePerQty?: boolean | null;
  description?: string | null;
  /** Installation videos. */
  videoLink?: { en?: string | null; ar?: string | null } | null;
  defaultSelected?: boolean | null;
}

/** The fields that a product and a line item have in common. */
export interface ProductWithServices {
  installationOptions?: Service[] | null;
  coreFields?: {
    installation_option_mandatory?: boolean | null;
    installation_option_multiselect?: boolean | null;
  } | null;
}

export const requiresService = ({ coreFields }: ProductWithServices) =>
  Boolean(coreFields?.installation_option_mandatory);
export const allowsMultipleServices = ({ coreFields }: ProductWithServices) =>
  Boolean(coreFields?.installation_option_multiselect);

export const getSuggestedServices = ({ installationOptions }: ProductWithServices): Service[] =>
  (installationOptions ?? []).filter(({ defaultSelected }) => defaultSelected);

/** The initial selection once the customer wants a service, or if one is mandatory. */
export function getDefaultServices(product: ProductWithServices): Service[] {
  const suggested = getSuggestedServices(product);
  return suggested.length > 0 ? suggested : (product.installationOptions ?? []).slice(0, 1);
}

type Line = Pick<CartItem, 'options'>;

/** Returns the product’s own records once they have loaded, otherwise those of the line item. */
export const getServicesInCart = (
  { installationOptions }: ProductWithServices,
  line?: Line,
): Service[] =>
  (installationOptions ?? line?.options ?? []).filter((service) =>
    line?.options?.some(isSameService(service)),
  );

export const hasExactServices = (services: Service[], { options }: Line) =>
  services.length === (options?.length ?? 0) &&
  services.every((service) => options?.some(isSameService(service)));

/** The services in the cart, or the default ones if a service is mandatory. */
export function getInitialServices(product: ProductWithServices, line?: Line): Service[] {
  const inCart = getServicesInCart(product, line);
  return inCart.length === 0 && requiresService(product) ? getDefaultServices(product) : inCart;
}

export const isSameService = (one: Service) => (other: Service) => one.sku === other.sku;

interface ToggleOptions {
  allowsMultiple: boolean;
  /** Keeps at least one service selected. */
  isRequired: boolean;
}

export function toggleService(
  service: Service,
  selected: Service[],
  options: ToggleOptions,
): Service[] {
  const others = selected.filter((each) => !isSameService(service)(each));
  const wasSelected = others.length < selected.length;
  if (!wasSelected) return options.allowsMultiple ? [...selected, service] : [service];
  if (options.allowsMultiple && others.length > 0) return others;
  return options.isRequired ? [service] : [];
}

/** `quantity` is the number of items, or of square metres. */
export const getServiceCost = ({ price, pricePerQty }: Service, quantity: number) =>
  (price ?? 0) * (pricePerQty === false ? 1 : quantity);

export const getServicesCost = (services: Service[], quantity: number) =>
  services.reduce((sum, service) => sum + getServiceCost(service, quantity), 0);
