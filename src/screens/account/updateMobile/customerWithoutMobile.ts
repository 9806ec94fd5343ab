import { findMobileByCountry } from '#/core/format';
import { store } from '#/core/store';
import { getSignedInCustomer } from '#/services/customer';

/** The signed-in customer, if they have no mobile number for the store country. */
export async function findCustomerWithoutMobile() {
  const customer = await getSignedInCustomer();
  return findMobileByCountry(customer, store.getState().auth.country) ? undefined : customer;
}
