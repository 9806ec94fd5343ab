import {
  Field,
  type ValidationRule,
  TransparantButton,
  useForm,
  useValidationRules,
} from '#/components';
import { successToast } from '#/core/report';
import { goBack, createScreenCheck } from '#/core/routes';
import { changePassword } from '#/services/customer';

import { getCredentialError } from '../credentialError';
import { ProfileSectionTitle, ProfilePage } from './ProfilePage';
import { useProfileTexts } from './texts';

const initialValues = { oldPassword: '', newPassword: '', confirmation: '' };

export function ChangePassword() {
  const texts = useProfileTexts();
  const form = useForm(initialValues, useRules(), {
    async onSubmit({ oldPassword, newPassword }) {
      const isScreenFocused = createScreenCheck();
      const { success, error } = await changePassword({ oldPassword, newPassword });
      if (!success) return { confirmation: getCredentialError('password', error) };
      successToast(texts.successToastLabelPasswordReset);
      if (isScreenFocused()) goBack();
      return undefined;
    },
  });
  const passwordProps = { isSecureText: true, autoCapitalize: 'none' } as const;
  return (
    <ProfilePage title={texts.editPassword} subtitle={texts.passwordHeader}>
      <ProfileSectionTitle title={texts.change_password} button={texts.cancel} onPress={goBack} />
      <Field
        {...form.field('oldPassword')}
        {...passwordProps}
        placeholder={texts.current_password}
        autoComplete="current-password"
      />
      <Field
        {...form.field('newPassword')}
        {...passwordProps}
        placeholder={texts.new_password}
        autoComplete="new-password"
      />
      <Field
        {...form.field('confirmation')}
        {...passwordProps}
        placeholder={texts.confirm_password}
        autoComplete="new-password"
      />
      <TransparantButton
        buttonLabel={texts.update_password}
        loader={form.isBusy}
        onPress={form.submit}
      />
    </ProfilePage>
  );
}

/** Errors of the new password are shown below the confirmation, the last field. */
function useRules(): ValidationRule<typeof initialValues>[] {
  const { cannotBeEmpty, notMatching } = useProfileTexts();
  const { pattern, invalidMessage } = useValidationRules().newPassword;
  return [
    { name: 'oldPassword', requiredMessage: cannotBeEmpty },
    { name: 'newPassword', requiredMessage: cannotBeEmpty },
    {
      name: 'confirmation',
      requiredMessage: cannotBeEmpty,
      isValid: ({ newPassword, confirmation }) => confirmation === newPassword,
      invalidMessage: notMatching,
    },
    { name: 'confirmation', pattern, invalidMessage },
  ];
}
