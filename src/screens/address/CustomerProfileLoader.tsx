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
 * Renders its children once the customer’s profile has loaded, and remounts them when the session
 * changes.
 */
export function CustomerProfileLoader({ children }: CustomerProfileLoaderProps) {
  const { session, userProfile } = useAppSelector((state) => state.auth);
  const { isLoading, refresh } = useQuery(loadCustomer);
  if (userProfile) return <Fragment key={session}>{children(userProfile)}</Fragment>;
  return isLoading ? <Loader /> : <LoadFailure onRetry={refresh} style={fill} />;
}

async function loadCustomer() {
  const customer = await getSignedInCustomer();
  return { success: !!customer, data: customer };
}

const fill = { flex: 1 };
