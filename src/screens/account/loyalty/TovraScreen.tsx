import { Header, Screen } from '#/components';
import { useAppSelector } from '#/core/store';
import { getCustomerCountryData } from '#/core/store/auth';
import { CustomerProfileLoader } from '#/screens/address/CustomerProfileLoader';

import { SignInPrompt } from '../SignInPrompt';
import { LinkMembership } from './LinkMembership';
import { Membership } from './Membership';
import { useTovraTexts } from './texts';

/** The customer’s loyalty membership, or a form to link one. */
export function TovraScreen() {
  const { myTovra } = useTovraTexts();
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  return (
    <Screen header={<Header label={myTovra} />}>
      {isSignedIn ? (
        <CustomerProfileLoader>{() => <CustomerMembership />}</CustomerProfileLoader>
      ) : (
        <SignInPrompt />
      )}
    </Screen>
  );
}

function CustomerMembership() {
  const countryData = useAppSelector((state) => getCustomerCountryData(state.auth));
  const contact = {
    country: countryData?.code ?? '',
    MobileNumber: countryData?.data?.basicInfo?.mobile ?? '',
  };
  const number = countryData?.data?.tovra?.number;
  return number ? (
    <Membership key={number} number={number} contact={contact} />
  ) : (
    <LinkMembership contact={contact} />
  );
}
