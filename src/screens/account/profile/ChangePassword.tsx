import { Field, type Rule, TransparantButton, useForm, usePersonRules } from '#/components';
import { successToast } from '#/core/report';
import { goBack, rememberScreen } from '#/core/routes';
import { changePassword, knownCustomer, signInCustomer } from '#/services/customer';
import { wasDone } from '#/services/wasDone';

import { PartTitle, ProfilePage } from './ProfilePage';
import { useProfileTexts } from './texts';

const empty = { oldPassword: '', newPassword: '', confirmation: '' };

export function ChangePassword() {
  const texts = useProfileTexts();
  const form = useForm(empty, useRules(), {
    async onSubmit({ oldPassword, newPassword }) {
      const isStillHere = rememberScreen();
      const result = await changePassword({ oldPassword, newPassword });
      if (!(await wasDone(result, () => isValid(newPassword)))) {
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
      <PartTitle title={texts.change_password} button={texts.cancel} onPress={goBack} />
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
  const { email } = (await knownCustomer()) ?? {};
  return !!email && (await signInCustomer({ username: email, password })).success;
}

/** What is wrong with the new password is told below its repetition, the last thing typed. */
function useRules(): Rule<typeof empty>[] {
  const { cannotBeEmpty, notMatching } = useProfileTexts();
  const { pattern, invalid } = usePersonRules().password;
  return [
    { name: 'oldPassword', empty: cannotBeEmpty },
    { name: 'newPassword', empty: cannotBeEmpty },
    {
      name: 'confirmation',
      empty: cannotBeEmpty,
      isRight: ({ newPassword, confirmation }) => confirmation === newPassword,
      invalid: notMatching,
    },
    { name: 'confirmation', pattern, invalid },
  ];
}
