import { customerGraphql, type ResultOf } from '#/core/graphql';
import { queryClient } from '#/core/queryClient';
import { getQueryKeys } from '#/core/queryKeys';
import {
  basicProfile,
  changedProfile,
  fullProfile,
  type UserProfile,
} from '#/core/records/customer';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setUserProfile } from '#/core/store/auth';
import { localLocks } from '#/platform/locks/localLocks';

import { BrivoGraphqlClient, createCustomerClient } from '../clients/customer';
import { fetchIntoStore } from '../clients/fetchIntoStore';
import { logErrorAs, toResult } from '../clients/result';

type Profile = ResultOf<typeof fullProfile> | ResultOf<typeof changedProfile>;

const saveProfile = (profile: UserProfile) =>
  store.dispatch(setUserProfile({ ...profile, updateAnalytics: true }));

/** Stores the returned profile. Runs in order, so that an older profile never replaces a newer one. */
const fetchProfile = (request: () => Promise<Profile | null | undefined>) =>
  localLocks.runExclusive('profile', () => fetchIntoStore(request, saveProfile));

/** Fetches or changes the customer’s data, and stores the returned profile. */
export const requestProfile = (
  request: () => Promise<Profile | null | undefined>,
  onError: (failure: unknown) => void,
) => toResult(() => fetchProfile(request), onError);

const GET_CUSTOMER_DATA = customerGraphql(
  `mutation GET_CUSTOMER_DATA {
    getCustomerData(input: {}) { ...fullProfile }
  }`,
  [fullProfile],
);

export const fetchCustomerProfile = () =>
  fetchProfile(async () => {
    const { getCustomerData: profile } = await BrivoGraphqlClient.request(GET_CUSTOMER_DATA, {});
    // Without `authDetails`, the store would retain fields of the previous profile.
    return profile && { ...profile, authDetails: profile.authDetails ?? null };
  });

/** Loads the profile. Joins a request that’s already running. */
export const getCustomerProfile = () =>
  toResult(
    () =>
      queryClient.fetchQuery({
        queryKey: getQueryKeys().profile,
        queryFn: fetchCustomerProfile,
      }),
    logErrorAs('GET_CUSTOMER_PROFILE'),
  );

/** For use after a change: a request that’s already running may return the previous profile. */
export const reloadCustomerProfile = () =>
  toResult(fetchCustomerProfile, logErrorAs('GET_CUSTOMER_PROFILE'));

/** Loads the profile if that has failed before. Undefined if it fails again. */
export async function getSignedInCustomer() {
  if (!store.getState().auth.userProfile) await getCustomerProfile();
  return store.getState().auth.userProfile;
}

const GET_CUSTOMER_FOR_HTTP = customerGraphql(
  `mutation {
    getCustomerData(input: {}) { ...changedProfile }
  }`,
  [changedProfile],
);

/** For a customer whose token isn’t in the store yet. */
export const getCustomerDirectCall = ({ token }: { token: string }) =>
  requestProfile(async () => {
    const client = createCustomerClient(() => `Bearer ${token}`);
    return (await client.request(GET_CUSTOMER_FOR_HTTP, {})).getCustomerData;
  }, logErrorAs('GET_CUSTOMER_DIRECT_CALL'));

const UPDATE_CUSTOMER_PROFILE = customerGraphql(
  `mutation UPDATE_CUSTOMER_PROFILE($input: updateCustomerProfileInput!) {
    updateCustomerProfile(input: $input) { ...basicProfile }
  }`,
  [basicProfile],
);

interface FullName {
  firstName: string;
  lastName: string;
}

/** A new mobile number requires the code that `generateOTP` sent to it for "update". */
export const updateProfile = (
  input: FullName | (FullName & { mobile: string; otp: string; otpType: 'update' }),
) =>
  requestProfile(async () => {
    const response = await BrivoGraphqlClient.request(UPDATE_CUSTOMER_PROFILE, { input });
    const profile = response.updateCustomerProfile;
    return profile && { address: store.getState().auth.userProfile?.address ?? null, ...profile };
  }, logError);
