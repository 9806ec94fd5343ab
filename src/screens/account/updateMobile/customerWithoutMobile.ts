import { findMobileByCountry } from '#/core/format';
import { store } from '#/core/store';
import { getSignedInCustomer } from '#/services/customer';

/** The signed-in customer, if the shop has no number to call them in this country. */
export async function findCustomerWithoutMobile() {
  const customer = await getSignedInCustomer();
  return findMobileByCountry(customer, store.getState().auth.country) ? undefined : customer;
}
