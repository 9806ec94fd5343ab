import { findMobileByCountry, parseDate } from '#/core/format';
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
import { retryWithBackoff } from '#/core/wait';
import { localLocks } from '#/platform/locks/localLocks';

import { BrivoGraphqlClient, createCustomerClient } from '../clients/customer';
import { fetchIntoStore } from '../clients/fetchIntoStore';
import { logErrorAs, toResult } from '../clients/result';
import { confirmMutationResult } from '../confirmMutation';

type Profile = ResultOf<typeof fullProfile> | ResultOf<typeof changedProfile>;

/** Fetches or changes the customer’s data, and stores the returned profile. */
const requestProfile = (
  request: () => Promise<Profile | null | undefined>,
  onError: (failure: unknown) => void,
  save: (profile: Profile) => void = saveProfile,
) => toResult(() => runProfileRequest(request, save), onError);

const runProfileRequest = (
  request: () => Promise<Profile | null | undefined>,
  save: (profile: Profile) => void,
) => localLocks.runExclusive('profile', () => fetchIntoStore(request, save));

let savedAt = -Infinity;

function saveProfile(profile: UserProfile) {
  savedAt = Date.now();
  store.dispatch(setUserProfile({ ...profile, updateAnalytics: true }));
}

/** Always with a later date, even if the service doesn’t change it, to detect outdated profiles. */
export function saveChangedProfile(profile: UserProfile) {
  const previous = parseDate(store.getState().auth.userProfile?.updatedAt).getTime();
  const hasSameDate = parseDate(profile.updatedAt).getTime() <= previous;
  const updatedAt = hasSameDate ? new Date(previous + 1).toJSON() : profile.updatedAt;
  saveProfile({ ...profile, updatedAt });
}

/** The service may return the previous version for some seconds after a change. */
function saveUnlessOutdated(profile: Profile) {
  const { userProfile: stored } = store.getState().auth;
  const isOutdated =
    profile._id === stored?._id &&
    parseDate(profile.updatedAt) < parseDate(stored?.updatedAt) &&
    Date.now() < savedAt + 60_000;
  if (!isOutdated) saveProfile(profile);
}

/** If the response is lost, `isApplied` checks for the change in the refetched profile. */
export async function changeProfile(
  change: () => Promise<Profile | null | undefined>,
  onError: (failure: unknown) => void,
  isApplied: (profile: Profile) => boolean,
) {
  return confirmMutationResult(
    await requestProfile(change, onError, saveChangedProfile),
    getCustomerProfile,
    isApplied,
  );
}

const GET_CUSTOMER_DATA = customerGraphql(
  `mutation GET_CUSTOMER_DATA {
    getCustomerData(input: {}) { ...fullProfile }
  }`,
  [fullProfile],
);

export const fetchCustomerProfile = () =>
  runProfileRequest(async () => {
    const { getCustomerData: profile } = await BrivoGraphqlClient.request(GET_CUSTOMER_DATA, {});
    // Without `authDetails`, the store would retain fields of the previous profile.
    return profile && { ...profile, authDetails: profile.authDetails ?? null };
  }, saveUnlessOutdated);

export const getCustomerProfile = () =>
  toResult(
    () =>
      queryClient.fetchQuery({
        queryKey: getQueryKeys().profile,
        queryFn: fetchCustomerProfile,
      }),
    logErrorAs('GET_CUSTOMER_PROFILE'),
  );

/** Refetches the profile, to include changes from other devices. Keeps the stored one if that fails. */
export async function refetchProfile() {
  await getCustomerProfile();
  return store.getState().auth.userProfile;
}

/** Reloads the profile until it has a saved change, which may take some seconds. */
export function reloadProfileUntil(hasChange: () => boolean | Promise<boolean>) {
  // The profile may have the change, but not a later date.
  savedAt = -Infinity;
  return retryWithBackoff(async () => {
    await getCustomerProfile();
    if (!(await hasChange())) throw new Error('The profile lacks a saved change');
  }, 4).catch(logError);
}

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
  changeProfile(
    async () => {
      const response = await BrivoGraphqlClient.request(UPDATE_CUSTOMER_PROFILE, { input });
      const profile = response.updateCustomerProfile;
      return profile && { address: store.getState().auth.userProfile?.address ?? null, ...profile };
    },
    logError,
    (profile) =>
      profile.firstName === input.firstName &&
      profile.lastName === input.lastName &&
      (!('mobile' in input) ||
        findMobileByCountry(profile, store.getState().auth.country) === input.mobile),
  );
