import { Header, Loader, LoadFailure, Screen, useLanguage } from '#/components';
import { useAppSelector } from '#/core/store';
import { customerCountry } from '#/core/store/auth';
import { useAnswer } from '#/core/useAnswer';
import { knownCustomer } from '#/services/customer';

import { SignInFirst } from '../SignInFirst';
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
      {isSignedIn ? <OfCustomer /> : <SignInFirst why={whySignIn[language]} />}
    </Screen>
  );
}

function OfCustomer() {
  const session = useAppSelector((state) => state.auth.session);
  const entry = useAppSelector((state) => customerCountry(state.auth));
  const isKnown = useAppSelector((state) => !!state.auth.userProfile);
  const { isLoading, refresh } = useAnswer(askForCustomer, String(session));
  if (!isKnown) return isLoading ? <Loader /> : <LoadFailure onRetry={refresh} style={fill} />;

  const contact = {
    country: entry?.code ?? '',
    MobileNumber: entry?.data?.basicInfo?.mobile ?? '',
  };
  const number = entry?.data?.tovra?.number;
  // Nothing of one customer or country is left on the page of the next.
  return number ? (
    <Membership key={`${session} ${number}`} number={number} contact={contact} />
  ) : (
    <LinkMembership key={session} contact={contact} />
  );
}

async function askForCustomer() {
  const customer = await knownCustomer();
  return { success: !!customer, data: customer };
}

const fill = { flex: 1 };
