import { Fragment, type ReactNode } from 'react';

import { Loader, LoadFailure } from '#/components';
import type { UserProfile } from '#/core/records/customer';
import { useAppSelector } from '#/core/store';
import { useQuery } from '#/core/useQuery';
import { getSignedInCustomer } from '#/services/customer';

interface CustomerProfileLoaderProps {
  children: (customer: UserProfile) => ReactNode;
}

/**
 * For everything that needs the customer's profile: asks for it again if it failed to load at the
 * start. Its children start afresh for another customer or country.
 */
export function CustomerProfileLoader({ children }: CustomerProfileLoaderProps) {
  const { session, userProfile } = useAppSelector((state) => state.auth);
  const { isLoading, refresh } = useQuery(askForCustomer);
  if (userProfile) return <Fragment key={session}>{children(userProfile)}</Fragment>;
  return isLoading ? <Loader /> : <LoadFailure onRetry={refresh} style={fill} />;
}

async function askForCustomer() {
  const customer = await getSignedInCustomer();
  return { success: !!customer, data: customer };
}

const fill = { flex: 1 };
