import { useState } from 'react';

import { useForm, usePersonRules } from '#/components';
import { findMobileByCountry } from '#/core/format/mobile';
import type { UserProfile } from '#/core/records/customer';
import { errorToast, successToast } from '#/core/report';
import { goBack, rememberScreen } from '#/core/routes';
import { useAppSelector } from '#/core/store';
import { generateOTP, updateProfile } from '#/services/customer';

import { useProfileTexts } from './texts';

/** Names are saved at once; a new mobile number waits for the code that was sent to it. */
export function useProfileForm(profile: UserProfile) {
  const { successToastLabel } = useProfileTexts();
  const country = useAppSelector((state) => state.auth.country);
  const knownMobile = findMobileByCountry(profile, country) ?? '';
  const rules = usePersonRules();
  const [newMobile, setNewMobile] = useState<string>();

  const initial = {
    firstName: profile.firstName ?? '',
    lastName: profile.lastName ?? '',
    mobile: knownMobile,
  };
  const form = useForm(initial, [rules.firstName, rules.lastName, rules.mobile], {
    async onSubmit({ mobile }) {
      if (mobile === rules.mobile.clean(knownMobile)) return save();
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

  async function save(confirmed?: { mobile: string; otp: string; otpType: 'update' }) {
    const names = {
      firstName: form.values.firstName.trim(),
      lastName: form.values.lastName.trim(),
    };
    const isStillHere = rememberScreen();
    const { success, error } = await updateProfile({ ...names, ...confirmed });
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
