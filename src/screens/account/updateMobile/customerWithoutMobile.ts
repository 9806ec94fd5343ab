import { isMobile } from '#/core/format';
import { knownCustomer } from '#/services/customer';

/** The customer who is signed in, if the shop cannot call them. */
export async function customerWithoutMobile() {
  const customer = await knownCustomer();
  const mobile = customer?.country?.[0]?.data?.basicInfo?.mobile;
  return isMobile(mobile) ? undefined : customer;
}
