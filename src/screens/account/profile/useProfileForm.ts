import { useState } from 'react';

import { useForm, useValidationRules } from '#/components';
import { findMobileByCountry } from '#/core/format/mobile';
import type { UserProfile } from '#/core/records/customer';
import { errorToast, successToast } from '#/core/report';
import { goBack, createScreenCheck } from '#/core/routes';
import { useAppSelector } from '#/core/store';
import { generateOTP, updateProfile } from '#/services/customer';

import { useProfileTexts } from './texts';

/** Saves names immediately. A new mobile number is saved after its code was verified. */
export function useProfileForm(profile: UserProfile) {
  const { successToastLabel } = useProfileTexts();
  const country = useAppSelector((state) => state.auth.country);
  const currentMobile = findMobileByCountry(profile, country) ?? '';
  const rules = useValidationRules();
  const [newMobile, setNewMobile] = useState<string>();

  const initial = {
    firstName: profile.firstName ?? '',
    lastName: profile.lastName ?? '',
    mobile: currentMobile,
  };
  const form = useForm(initial, [rules.firstName, rules.lastName, rules.mobile], {
    async onSubmit({ mobile }) {
      if (mobile === rules.mobile.normalize(currentMobile)) return save();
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
    const { success, error } = await updateProfile({
      firstName: form.values.firstName.trim(),
      lastName: form.values.lastName.trim(),
      ...confirmed,
    });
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

interface NewMobile {
  mobile: string;
  otp: string;
  otpType: 'update';
}
