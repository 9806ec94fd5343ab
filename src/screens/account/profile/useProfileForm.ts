import { useState } from 'react';

import { useForm, useValidationRules } from '#/components';
import { threeWayMergeRecord } from '#/core/threeWayMerge';
import { findMobileByCountry } from '#/core/format/mobile';
import type { UserProfile } from '#/core/records/customer';
import { errorToast, successToast } from '#/core/report';
import { goBack, createScreenCheck } from '#/core/routes';
import { useAppSelector } from '#/core/store';
import { generateOTP, getCustomerProfile, updateProfile } from '#/services/customer';

import { useProfileTexts } from './texts';

/** Names are saved at once; a new mobile number waits for the code that was sent to it. */
export function useProfileForm(profile: UserProfile) {
  const { successToastLabel } = useProfileTexts();
  const country = useAppSelector((state) => state.auth.country);
  const knownMobile = findMobileByCountry(profile, country) ?? '';
  const rules = useValidationRules();
  const [newMobile, setNewMobile] = useState<string>();

  const [seen] = useState({ ...namesOf(profile), mobile: knownMobile });
  const form = useForm(seen, [rules.firstName, rules.lastName, rules.mobile], {
    async onSubmit({ mobile }) {
      if (mobile === rules.mobile.normalize(seen.mobile)) return save();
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
    const isStillHere = createScreenCheck();
    const { success, error } = await saveProfile(form.values, seen, confirmed);
    setNewMobile(undefined);
    if (!success) return errorToast(error.message);
    successToast(successToastLabel);
    if (isStillHere()) goBack();
  }

  return {
    form,
    /** Set while its code is asked for. */
    newMobile,
    confirm: (otp: string) =>
      newMobile ? save({ mobile: newMobile, otp, otpType: 'update' }) : undefined,
    stop: () => setNewMobile(undefined),
  };
}

type Names = Pick<UserProfile, 'firstName' | 'lastName'>;

/** A name that was not touched here may have been corrected elsewhere. */
async function saveProfile(typed: Names, seen: Names, confirmed?: NewMobile) {
  const current = await getCustomerProfile();
  if (!current.success) return current;
  const names = { current: namesOf(current.data), base: namesOf(seen), edited: namesOf(typed) };
  return updateProfile({ ...threeWayMergeRecord(names), ...confirmed });
}

interface NewMobile {
  mobile: string;
  otp: string;
  otpType: 'update';
}

const namesOf = ({ firstName, lastName }: Names) => ({
  firstName: firstName?.trim() ?? '',
  lastName: lastName?.trim() ?? '',
});
