import { StyleSheet, View } from 'react-native';

import { Field, Loader, TransparantButton } from '#/components';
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
      <View style={styles.names}>
        <Field
          {...form.field('firstName')}
          placeholder={texts.firstName}
          accessibilityLabel={texts.firstName}
          autoCapitalize="words"
          autoComplete="given-name"
          style={styles.half}
        />
        <Field
          {...form.field('lastName')}
          placeholder={texts.lastName}
          accessibilityLabel={texts.lastName}
          autoCapitalize="words"
          autoComplete="family-name"
          style={styles.half}
        />
      </View>
      <Field
        {...form.field('mobile')}
        placeholder={texts.mobilePlaceHolder}
        accessibilityLabel={texts.mobilePlaceHolder}
        keyboardType="phone-pad"
        autoComplete="tel"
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

const styles = StyleSheet.create({
  names: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
