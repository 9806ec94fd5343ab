import type { CartItem } from '#/core/records/cart';

/** Something done at the shopper's home, such as putting the product together. */
export interface Service {
  sku?: string | null;
  name?: string | null;
  price?: number | null;
  /** The unit that the price is for: "m²". */
  uom?: string | null;
  /** False where one price does for any quantity. */
  pricePerQty?: boolean | null;
  description?: string | null;
  /** Films that show how it is done. */
  videoLink?: { en?: string | null; ar?: string | null } | null;
  /** Suggested by the shop. */
  defaultSelected?: boolean | null;
}

/** What the records of the product's page and of a cart line tell alike. */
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

/** What is chosen for a shopper who wants a service, or has to have one. */
export function getDefaultServices(product: ProductWithServices): Service[] {
  const suggested = getSuggestedServices(product);
  return suggested.length > 0 ? suggested : (product.installationOptions ?? []).slice(0, 1);
}

type Line = Pick<CartItem, 'options'>;

/** As the product tells of them, once it does. */
export const getServicesInCart = (
  { installationOptions }: ProductWithServices,
  line?: Line,
): Service[] =>
  (installationOptions ?? line?.options ?? []).filter((service) =>
    line?.options?.some(isSameService(service)),
  );

/** Whether a line has these services, and no others. */
export const hasExactServices = (services: Service[], { options }: Line) =>
  services.length === (options?.length ?? 0) &&
  services.every((service) => options?.some(isSameService(service)));

/** Before the shopper chooses: those of the cart; else only what the product can't do without. */
export function getInitialServices(product: ProductWithServices, line?: Line): Service[] {
  const inCart = getServicesInCart(product, line);
  return inCart.length === 0 && requiresService(product) ? getDefaultServices(product) : inCart;
}

export const isSameService = (one: Service) => (other: Service) => one.sku === other.sku;

interface Choice {
  allowsMultiple: boolean;
  /** The last service stays, whatever is tapped. */
  isRequired: boolean;
}

/** What is chosen after a tap on a service. */
export function toggleService(service: Service, selected: Service[], choice: Choice): Service[] {
  const others = selected.filter((each) => !isSameService(service)(each));
  const wasChosen = others.length < selected.length;
  if (!wasChosen) return choice.allowsMultiple ? [...selected, service] : [service];
  if (choice.allowsMultiple && others.length > 0) return others;
  return choice.isRequired ? [service] : [];
}

/** For so many pieces, or square metres. */
export const getServiceCost = ({ price, pricePerQty }: Service, quantity: number) =>
  (price ?? 0) * (pricePerQty === false ? 1 : quantity);

export const getServicesCost = (services: Service[], quantity: number) =>
  services.reduce((sum, service) => sum + getServiceCost(service, quantity), 0);
