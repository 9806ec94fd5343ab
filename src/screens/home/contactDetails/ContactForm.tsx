import { StyleSheet, View } from 'react-native';

import {
  Field,
  MainButton,
  palette,
  inputPresets,
  useForm,
  useValidationRules,
  VelmoraText,
} from '#/components';
import { Illustration } from '#/components/illustration/Illustration';
import { Analytics_Events, type EventName, eventTokens } from '#/core/analytics';
import {
  COMPONENT_NAME_EMAIL_MOBILE_NUMBER_POPUP,
  COMPONENT_NAME_LOGIN,
} from '#/core/constants/componentKeys';
import { EVENT_NAME_APP_LAUNCH } from '#/core/constants/events';
import { SCREEN_NAME_HOME, SCREEN_NAME_LOGIN_AND_REGISTRATION } from '#/core/constants/screens';
import { toInternationalNumber } from '#/core/format';
import { prependHttpsIfNotExists } from '#/core/links';
import { useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { wait } from '#/core/wait';
import { Image } from '#/platform/image';

import { usePopupTexts } from './texts';

export function ContactForm({ onSuccess }: { onSuccess: () => void }) {
  const texts = usePopupTexts();
  const { isEmailRequired, field, isBusy, submit } = useContactForm(onSuccess);
  const look = {
    variant: 'filled',
    style: styles.field,
    errorProps: { size: 11, color: palette.red_2, containerStyle: styles.error },
    autoCapitalize: 'none',
  } as const;
  const trimmed = (text: string) => text.trim();
  return (
    <View style={styles.form}>
      <TopPicture />
      {texts.title ? (
        <VelmoraText variant="medium" mediumText center style={styles.title}>
          {texts.title}
        </VelmoraText>
      ) : null}
      {texts.description ? (
        <VelmoraText variant="xsmall" lineHeight="L18" center>
          {texts.description}
        </VelmoraText>
      ) : null}
      <Field
        {...look}
        {...field('mobile', trimmed)}
        {...inputPresets.mobile}
        placeholder={texts.mobilePlaceholder}
      />
      {isEmailRequired && (
        <Field
          {...look}
          {...field('email', trimmed)}
          {...inputPresets.email}
          placeholder={texts.emailPlaceholder}
        />
      )}
      <MainButton
        label={texts.submitBtnLabel.toUpperCase()}
        processing={isBusy}
        disabled={isBusy}
        onPress={submit}
        style={styles.field}
      />
    </View>
  );
}

const switches = { isEmailRequired: false, eventName: EVENT_NAME_APP_LAUNCH as EventName };
const messages = { mobileErrorRequired: 'Mobile or email required' };

function useContactForm(onSent: () => void) {
  const { isEmailRequired, eventName } = useConfig(
    SCREEN_NAME_HOME,
    COMPONENT_NAME_EMAIL_MOBILE_NUMBER_POPUP,
    switches,
  );
  const { mobileErrorRequired } = useTexts(
    SCREEN_NAME_LOGIN_AND_REGISTRATION,
    COMPONENT_NAME_LOGIN,
    messages,
  );
  const { mobile, email } = useValidationRules();
  const country = useAppSelector(({ auth }) => auth.country);
  const form = useForm(
    { mobile: '', email: '' },
    [{ ...mobile, requiredMessage: mobileErrorRequired }, ...(isEmailRequired ? [email] : [])],
    { onSubmit: send, clearAllOnChange: true },
  );

  async function send(typed: { mobile: string; email: string }) {
    Analytics_Events({
      eventName: eventName || EVENT_NAME_APP_LAUNCH,
      params: {
        mobile: toInternationalNumber(typed.mobile, country),
        ...(isEmailRequired && { email: typed.email }),
      },
      EventToken: eventTokens.promotionClick,
    });
    await wait(2000);
    onSent();
  }
  return { ...form, isEmailRequired };
}

function TopPicture() {
  const { topNonSvgImageUrl, topSvgImageUrl } = usePopupTexts();
  const address = topNonSvgImageUrl || topSvgImageUrl;
  return address ? (
    <Image source={prependHttpsIfNotExists(address)} style={styles.picture} />
  ) : (
    <Illustration name="mobileNumber" size={120} />
  );
}

const styles = StyleSheet.create({
  form: { alignItems: 'center', gap: 16, paddingTop: 20, paddingBottom: 50, paddingHorizontal: 15 },
  picture: { width: 120, height: 120 },
  title: { textTransform: 'capitalize' },
  field: { alignSelf: 'stretch' },
  error: { marginTop: 6 },
});
