import {
  Field,
  type ValidationRule,
  TransparantButton,
  useForm,
  useValidationRules,
} from '#/components';
import { successToast } from '#/core/report';
import { goBack, createScreenCheck } from '#/core/routes';
import { changePassword, getSignedInCustomer, signInCustomer } from '#/services/customer';
import { confirmMutation } from '#/services/confirmMutation';

import { ProfileSectionTitle, ProfilePage } from './ProfilePage';
import { useProfileTexts } from './texts';

const empty = { oldPassword: '', newPassword: '', confirmation: '' };

export function ChangePassword() {
  const texts = useProfileTexts();
  const form = useForm(empty, useRules(), {
    async onSubmit({ oldPassword, newPassword }) {
      const isStillHere = createScreenCheck();
      const result = await changePassword({ oldPassword, newPassword });
      if (!(await confirmMutation(result, () => isValid(newPassword)))) {
        return { confirmation: result.error?.message };
      }
      successToast(texts.successToastLabelPasswordReset);
      if (isStillHere()) goBack();
      return undefined;
    },
  });
  const password = { isSecureText: true, autoCapitalize: 'none' } as const;
  return (
    <ProfilePage title={texts.editPassword} subtitle={texts.passwordHeader}>
      <ProfileSectionTitle title={texts.change_password} button={texts.cancel} onPress={goBack} />
      <Field
        {...form.field('oldPassword')}
        {...password}
        placeholder={texts.current_password}
        autoComplete="current-password"
      />
      <Field
        {...form.field('newPassword')}
        {...password}
        placeholder={texts.new_password}
        autoComplete="new-password"
      />
      <Field
        {...form.field('confirmation')}
        {...password}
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

async function isValid(password: string) {
  const { email } = (await getSignedInCustomer()) ?? {};
  return !!email && (await signInCustomer({ username: email, password })).success;
}

/** What is wrong with the new password is told below its repetition, the last thing typed. */
function useRules(): ValidationRule<typeof empty>[] {
  const { cannotBeEmpty, notMatching } = useProfileTexts();
  const { pattern, invalidMessage } = useValidationRules().password;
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
