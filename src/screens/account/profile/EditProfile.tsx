import { Field, NameFields, inputPresets, TransparantButton } from '#/components';
import type { UserProfile } from '#/core/records/customer';
import { CustomerProfileLoader } from '#/screens/address/CustomerProfileLoader';

import { OtpModal } from './OtpModal';
import { ProfileSectionTitle, ProfilePage } from './ProfilePage';
import { useProfileTexts } from './texts';
import { useProfileForm } from './useProfileForm';

export function EditProfile() {
  const texts = useProfileTexts();
  return (
    <ProfilePage title={texts.editHeader} subtitle={texts.manageProfile}>
      <ProfileSectionTitle title={texts.editProfilePersonalInfo} />
      <CustomerProfileLoader>
        {(profile) => <ProfileForm profile={profile} />}
      </CustomerProfileLoader>
    </ProfilePage>
  );
}

function ProfileForm({ profile }: { profile: UserProfile }) {
  const texts = useProfileTexts();
  const { form, newMobile, confirmCode, cancelVerification } = useProfileForm(profile);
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
        {...inputPresets.mobile}
        placeholder={texts.mobilePlaceHolder}
      />
      <TransparantButton
        buttonLabel={texts.updateButtonLabel}
        loader={form.isBusy}
        onPress={form.submit}
      />
      <OtpModal mobile={newMobile} otpHandler={confirmCode} onClose={cancelVerification} />
    </>
  );
}
