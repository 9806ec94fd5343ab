import { queryClient } from './queryClient';
import { store, useAppSelector } from './store';
import type { AuthState } from './store/auth';

type Scope = Pick<AuthState, 'session' | 'country' | 'language'>;

/**
 * The keys of all queries. Most start with their scope: the current customer (the session number
 * changes with the customer and the country), or everyone in a country.
 */
const createQueryKeys = ({ session, country, language }: Scope) => {
  const customer = ['customer', session, language] as const;
  const shop = ['shop', country, language] as const;
  return {
    settings: (...request: unknown[]) => ['settings', ...request],

    profile: [...customer, 'profile'],
    wishlist: [...customer, 'wishlist'],
    savedCards: [...customer, 'savedCards'],
    coupons: [...customer, 'coupons'],
    membership: (number: string) => [...customer, 'membership', number],
    pointsHistory: (member: object) => [...customer, 'pointsHistory', member],
    wallet: (mobileNumber: string) => [...customer, 'wallet', mobileNumber],
    walletBalance: (mobileNumber?: string | null) => [...customer, 'walletBalance', mobileNumber],
    walletTransactions: (mobileNumber: string, status: string) => [
      ...customer,
      'walletTransactions',
      mobileNumber,
      status,
    ],
    onlineOrders: (range: string) => [...customer, 'onlineOrders', range],
    storeOrders: (mobileNumber?: string) => [...customer, 'storeOrders', mobileNumber],
    order: (order: object) => [...customer, 'order', order],
    trackedShipments: (customerId?: string) => [...customer, 'trackedShipments', customerId],
    shipmentQuestions: (shipmentNo?: string) => [...customer, 'shipmentQuestions', shipmentNo],
    cancellableItems: (orderNo: string) => [...customer, 'cancellableItems', orderNo],
    cancellation: (...item: unknown[]) => [...customer, 'cancellation', ...item],
    returns: [...customer, 'returns'],
    return: (item: object) => [...customer, 'return', item],

    stores: [...shop, 'stores'],
    deliveryAreas: (url: string) => ['deliveryAreas', url],
    deliveryEstimate: (request: unknown) => [...shop, 'deliveryEstimate', request],
    place: (...location: unknown[]) => [...shop, 'place', ...location],
    product: (request: unknown) => [...shop, 'product', request],
    productPage: (request: unknown) => [...shop, 'productPage', request],
    productsBySku: (skus: string[], limit?: number) => [...shop, 'productsBySku', skus, limit],
    productList: (request: unknown) => [...shop, 'productList', request],
    facets: (request: unknown) => [...shop, 'facets', request],
    searchSuggestions: (text: string) => [...shop, 'searchSuggestions', text],
    trendingSearches: [...shop, 'trendingSearches'],
    freeGifts: (skus?: string) => [...shop, 'freeGifts', skus],
    cartCoupons: [...shop, 'cartCoupons'],
    ideas: [...shop, 'ideas'],
    placeSuggestions: (text: string) => [...shop, 'placeSuggestions', text],
  };
};

export function useQueryKeys() {
  const session = useAppSelector(({ auth }) => auth.session);
  const country = useAppSelector(({ auth }) => auth.country);
  const language = useAppSelector(({ auth }) => auth.language);
  return createQueryKeys({ session, country, language });
}

/** For requests outside of components. */
export const getQueryKeys = () => createQueryKeys(store.getState().auth);

/** Refetches everything that an order can change, including balances, points and coupons. */
export function invalidateOrderData() {
  queryClient.removeQueries({ queryKey: ['customer'], type: 'inactive', fetchStatus: 'idle' });
  void queryClient.invalidateQueries({ queryKey: ['customer'] });
}
