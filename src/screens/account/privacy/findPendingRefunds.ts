import { countryList } from '#/core/constants/countries';
import { findAnyMobile, formatMoney } from '#/core/format';
import { getSignedInCustomer } from '#/services/customer';
import { viewWallet } from '#/services/wallet';

type OrganizationData = Parameters<typeof viewWallet>[0]['organizationData'];

/** Refunds that haven’t reached the customer’s wallets yet, in all countries. */
export async function findPendingRefunds(organizationData: OrganizationData): Promise<string[]> {
  const customer = await getSignedInCustomer();
  const findInCountry = async (country: string) => {
    const mobileNumber = findAnyMobile(customer, country);
    if (!mobileNumber) return [];
    const { data } = await viewWallet({ country, mobileNumber, organizationData });
    const pending = data?.balance?.creditPending ?? 0;
    return pending > 0 ? [formatMoney(data?.currency, pending)] : [];
  };
  return (await Promise.all(countryList.map(({ isoCode }) => findInCountry(isoCode)))).flat();
}
