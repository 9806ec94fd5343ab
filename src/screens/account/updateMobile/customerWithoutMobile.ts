import { knownCustomer } from '#/services/customer';

/** The customer who is signed in, if the shop cannot call them. */
export async function customerWithoutMobile() {
  const customer = await knownCustomer();
  return customer?.country?.[0]?.data?.basicInfo?.mobile ? undefined : customer;
}
