import { knownCustomer } from '#/services/customer';

/** What the customer service writes for customers who gave no number. */
const NO_NUMBER = '000000000';

/** The customer who is signed in, if the shop cannot call them. */
export async function customerWithoutMobile() {
  const customer = await knownCustomer();
  const mobile = customer?.country?.[0]?.data?.basicInfo?.mobile;
  return !mobile || mobile === NO_NUMBER ? customer : undefined;
}
