import { Header, Screen, useLanguage } from '#/components';
import { useAppSelector } from '#/core/store';
import { getCustomerCountryData } from '#/core/store/auth';
import { CustomerProfileLoader } from '#/screens/address/CustomerProfileLoader';

import { SignInPrompt } from '../SignInPrompt';
import { LinkMembership } from './LinkMembership';
import { Membership } from './Membership';
import { useTovraTexts } from './texts';

const whySignIn = {
  en: 'Sign in to see your Tovra points',
  ar: 'سجّل الدخول لترى نقاط توفرا',
};

/** The customer's membership of the loyalty programme, or the way to link it. */
export function TovraScreen() {
  const { myTovra } = useTovraTexts();
  const language = useLanguage();
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  return (
    <Screen header={<Header label={myTovra} />}>
      {isSignedIn ? (
        <CustomerProfileLoader>{() => <OfCustomer />}</CustomerProfileLoader>
      ) : (
        <SignInPrompt message={whySignIn[language]} />
      )}
    </Screen>
  );
}

function OfCustomer() {
  const entry = useAppSelector((state) => getCustomerCountryData(state.auth));
  const contact = {
    country: entry?.code ?? '',
    MobileNumber: entry?.data?.basicInfo?.mobile ?? '',
  };
  const number = entry?.data?.tovra?.number;
  return number ? (
    <Membership key={number} number={number} contact={contact} />
  ) : (
    <LinkMembership contact={contact} />
  );
}
