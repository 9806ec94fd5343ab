import { useState } from 'react';

import { useForm, useValidationRules } from '#/components';
import { threeWayMergeRecord } from '#/core/threeWayMerge';
import { findMobileByCountry } from '#/core/format/mobile';
import type { UserProfile } from '#/core/records/customer';
import { errorToast, successToast } from '#/core/report';
import { goBack, createScreenCheck } from '#/core/routes';
import { useAppSelector } from '#/core/store';
import { generateOTP, refetchProfile, updateProfile } from '#/services/customer';

import { useProfileTexts } from './texts';

/** Saves names immediately. A new mobile number is saved after its code was verified. */
export function useProfileForm(profile: UserProfile) {
  const { successToastLabel } = useProfileTexts();
  const country = useAppSelector((state) => state.auth.country);
  const currentMobile = findMobileByCountry(profile, country) ?? '';
  const rules = useValidationRules();
  const [newMobile, setNewMobile] = useState<string>();

  const [initial] = useState({ ...getNames(profile), mobile: currentMobile });
  const form = useForm(initial, [rules.firstName, rules.lastName, rules.mobile], {
    async onSubmit({ mobile }) {
      if (mobile === rules.mobile.normalize(initial.mobile)) return save();
      const { email } = profile;
      const { success, error } = await generateOTP({
        otpType: 'update',
        mobile,
        email: email ?? '',
      });
      if (success) setNewMobile(mobile);
      else errorToast(error.message);
    },
  });

  async function save(confirmed?: NewMobile) {
    const isScreenFocused = createScreenCheck();
    const { success, error } = await saveProfile(form.values, initial, confirmed);
    setNewMobile(undefined);
    if (!success) return errorToast(error.message);
    successToast(successToastLabel);
    if (isScreenFocused()) goBack();
  }

  return {
    form,
    /** Set while its code is being verified. */
    newMobile,
    confirmCode: (otp: string) =>
      newMobile ? save({ mobile: newMobile, otp, otpType: 'update' }) : undefined,
    cancelVerification: () => setNewMobile(undefined),
  };
}

type Names = Pick<UserProfile, 'firstName' | 'lastName'>;

/** Merges the changes, because a name may have been changed on another device. */
async function saveProfile(edited: Names, initial: Names, confirmed?: NewMobile) {
  const names = {
    current: getNames((await refetchProfile()) ?? initial),
    base: getNames(initial),
    edited: getNames(edited),
  };
  return updateProfile({ ...threeWayMergeRecord(names), ...confirmed });
}

interface NewMobile {
  mobile: string;
  otp: string;
  otpType: 'update';
}

const getNames = ({ firstName, lastName }: Names) => ({
  firstName: firstName?.trim() ?? '',
  lastName: lastName?.trim() ?? '',
});
