import { knownCustomer } from '#/services/customer';

/** The signed-in customer, if the shop has no number to call them. */
export async function customerWithoutMobile() {
  const customer = await knownCustomer();
  return customer?.country?.[0]?.data?.basicInfo?.mobile ? undefined : customer;
}
