import { useQuery } from '@tanstack/react-query';
import { Fragment, type ReactNode } from 'react';

import { Loader, LoadFailure } from '#/components';
import { useQueryKeys } from '#/core/queryKeys';
import type { UserProfile } from '#/core/records/customer';
import { useAppSelector } from '#/core/store';
import { fetchCustomerProfile } from '#/services/customer';

interface CustomerProfileLoaderProps {
  children: (customer: UserProfile) => ReactNode;
}

/**
 * Renders its children once the customer’s profile has loaded, and remounts them when the session
 * changes.
 */
export function CustomerProfileLoader({ children }: CustomerProfileLoaderProps) {
  const { session, userProfile } = useAppSelector((state) => state.auth);
  const { isLoadingError, refetch } = useQuery({
    queryKey: useQueryKeys().profile,
    queryFn: fetchCustomerProfile,
    enabled: !userProfile,
  });
  if (userProfile) return <Fragment key={session}>{children(userProfile)}</Fragment>;
  return isLoadingError ? <LoadFailure onRetry={refetch} style={fill} /> : <Loader />;
}

const fill = { flex: 1 };
