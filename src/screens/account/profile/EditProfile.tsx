import { Field, Loader, NameFields, personInputs, TransparantButton } from '#/components';
import type { UserProfile } from '#/core/records/customer';
import { useAppSelector } from '#/core/store';

import { OtpModal } from './OtpModal';
import { PartTitle, ProfilePage } from './ProfilePage';
import { useProfileTexts } from './texts';
import { useProfileForm } from './useProfileForm';

export function EditProfile() {
  const texts = useProfileTexts();
  const profile = useAppSelector((state) => state.auth.userProfile);
  return (
    <ProfilePage title={texts.editHeader} subtitle={texts.manageProfile}>
      <PartTitle title={texts.editProfilePersonalInfo} />
      {profile ? <ProfileForm profile={profile} /> : <Loader />}
    </ProfilePage>
  );
}

function ProfileForm({ profile }: { profile: UserProfile }) {
  const texts = useProfileTexts();
  const { form, newMobile, confirm, stop } = useProfileForm(profile);
  return (
    <>
      <NameFields
        field={form.field}
        firstName={texts.firstName}
        lastName={texts.lastName}
        autoCapitalize="words"
      />
      <Field
        {...form.field('mobile')}
        {...personInputs.mobile}
        placeholder={texts.mobilePlaceHolder}
      />
      <TransparantButton
        buttonLabel={texts.updateButtonLabel}
        loader={form.isBusy}
        onPress={form.submit}
      />
      <OtpModal mobile={newMobile} otpHandler={confirm} onClose={stop} />
    </>
  );
}
