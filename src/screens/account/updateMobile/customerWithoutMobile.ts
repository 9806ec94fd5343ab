import { findMobileByCountry } from '#/core/format';
import { store } from '#/core/store';
import { knownCustomer } from '#/services/customer';

/** The signed-in customer, if the shop has no number to call them in this country. */
export async function customerWithoutMobile() {
  const customer = await knownCustomer();
  return findMobileByCountry(customer, store.getState().auth.country) ? undefined : customer;
}
