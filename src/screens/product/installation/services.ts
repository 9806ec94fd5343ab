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
export interface ServedProduct {
  installationOptions?: Service[] | null;
  coreFields?: {
    installation_option_mandatory?: boolean | null;
    installation_option_multiselect?: boolean | null;
  } | null;
}

export const needsService = ({ coreFields }: ServedProduct) =>
  Boolean(coreFields?.installation_option_mandatory);
export const takesSeveral = ({ coreFields }: ServedProduct) =>
  Boolean(coreFields?.installation_option_multiselect);

export const suggestedServices = ({ installationOptions }: ServedProduct): Service[] =>
  (installationOptions ?? []).filter(({ defaultSelected }) => defaultSelected);

/** What is chosen for a shopper who wants a service, or has to have one. */
export function usualServices(product: ServedProduct): Service[] {
  const suggested = suggestedServices(product);
  return suggested.length > 0 ? suggested : (product.installationOptions ?? []).slice(0, 1);
}

type Line = Pick<CartItem, 'options'>;

/** As the product tells of them, once it does. */
export const servicesInCart = ({ installationOptions }: ServedProduct, line?: Line): Service[] =>
  (installationOptions ?? line?.options ?? []).filter((service) =>
    line?.options?.some(isSame(service)),
  );

/** Whether a line has these services, and no others. */
export const areInCart = (services: Service[], { options }: Line) =>
  services.length === (options?.length ?? 0) &&
  services.every((service) => options?.some(isSame(service)));

/** Before the shopper chooses: those of the cart; else only what the product can't do without. */
export function servicesAtFirst(product: ServedProduct, line?: Line): Service[] {
  const inCart = servicesInCart(product, line);
  return inCart.length === 0 && needsService(product) ? usualServices(product) : inCart;
}

export const isSame = (one: Service) => (other: Service) => one.sku === other.sku;

interface Choice {
  takesSeveral: boolean;
  /** The last service stays, whatever is tapped. */
  keepsOne: boolean;
}

/** What is chosen after a tap on a service. */
export function afterTap(service: Service, chosen: Service[], choice: Choice): Service[] {
  const others = chosen.filter((each) => !isSame(service)(each));
  const wasChosen = others.length < chosen.length;
  if (!wasChosen) return choice.takesSeveral ? [...chosen, service] : [service];
  if (choice.takesSeveral && others.length > 0) return others;
  return choice.keepsOne ? [service] : [];
}

/** For so many pieces, or square metres. */
export const costOfService = ({ price, pricePerQty }: Service, quantity: number) =>
  (price ?? 0) * (pricePerQty === false ? 1 : quantity);

export const costOfServices = (services: Service[], quantity: number) =>
  services.reduce((sum, service) => sum + costOfService(service, quantity), 0);
